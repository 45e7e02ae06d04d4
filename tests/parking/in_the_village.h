/*
 * Plays the village at random and compares what it shows with the data behind it. Begin prepares
 * the player's level, houses and tasks, and Move then makes one gesture and returns its
 * description as text. Watch takes a snapshot of the gold and its sources and checks the
 * difference to the previous one, while AtRest first follows the shown lessons to their end and
 * then checks signs, pieces, boosts, offers and tasks. Kept turns lasting values into text under
 * readable keys. The object carries state between calls, namely the last snapshot and the
 * remembered ends of the boosts.
 */
#pragma once
#include "engine/models/moving_parts.h"
#include "engine/platform/window.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/animation.h"
#include "engine/ui/text.h"
#include "framework/settings/global_data.h"
#include "framework/time/time_helper.h"
#include "parking/home/guide/guide_targets.h"
#include "parking/home/guide/guide_ui.h"
#include "parking/home/village/build_ui.h"
#include "parking/home/village/decorate_ui.h"
#include "parking/home/village/places.h"
#include "parking/home/village/task_ui.h"
#include "parking/home/village/village_scene.h"
#include "parking/level/play/game_parts.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/village/boosts.h"
#include "parking/player/village/build_areas.h"
#include "parking/player/village/decorate_offers.h"
#include "parking/player/village/village_time.h"
#include "tests/common/playground.h"
#include "tests/parking/game.h"

#include <array>
#include <cstdlib>

namespace parking {

/// Describes the village to the restless player. `Playground` uses it while the village is open, and always for Kept().
class InTheVillage : public common::Playground {
public:
    // The blank at the end of the last name belongs to it. ExpectTasks looks up the same widget
    // with the blank, so trimming one of them would make the two names differ.
    InTheVillage() { loved = {"btn_city", "btnAdBuy", "btn_ad_skip_timer", "btn_finish_task "}; }

    /// Begins with the lessons, or with some houses that are already built.
    void Begin(Driver& driver, Random& chance) override {
        // The larger value wins, so a player who is already past the level that opens the village
        // isn't sent back.
        Levels().Jump(std::max(CurrentLevel(), Setting().KelpUnlockLevelCon));
        // A draw of 2 or 3 leads to Settle, so about two of three runs begin with houses. They
        // leave the lessons untouched; only a draw of 1 empties and prepares them again.
        if (chance.Int(1, 3) > 1) return Settle(chance);
        Lessons().data = {};
        Lessons().Prepare();
    }

    /// Changes the settings of the village at random.
    static void Switch(SettingConfig& setting, Random& chance) {
        setting.productTime = chance.Int(10, 180);
        setting.decorateWindowRefreshTime = chance.Int(60, 7200);
        setting.CurrentOutPutSpeed = chance.Int(0, 40);
        setting.BuffProductZ = chance.Int(0, 60);
        setting.BuffCDZ = chance.Int(0, 60);
        setting.GainAdditionBuffKeepTime = chance.Int(30, 1800);
        setting.CoolingReduceBuffKeepTime = chance.Int(30, 1800);
        // A single draw sets all three waiting times, so they are equal within a run.
        setting.GainVideoClickCD = setting.CoolingVideoClickCD = setting.GoldAddVideoClickCD = chance.Int(20, 3600);
    }

    // Draws from 5 to 8 do nothing here, so about half of the calls return an empty text. The
    // moves for lessons and gold return it too when there is no lesson to follow or no gold to
    // fetch.
    std::string Move(Driver& driver, Random& chance) override {
        switch (chance.Int(1, 8)) {
            case 1: return Pinch(driver, chance);
            case 2: return Pull(driver, chance);
            case 3: return FollowLesson(driver);
            case 4: return FetchGold(driver, chance);
            default: return "";
        }
    }

    // Compares only neighbouring frames, such as 41 and 42. Across a gap, an area could have
    // finished and begun several batches, and Balance sees just the two ends. The snapshot is
    // replaced in either case, so after a gap the comparison resumes with the next frame.
    void Watch() override {
        const Books now = Read();
        if (now.frame == last.frame + 1) EXPECT_EQ(now.gold - last.gold, Balance(last, now)) << "gold";
        last = now;
    }

    // Lessons come first, because they can open windows and change what the later checks read. A
    // failed ASSERT in there leaves only that helper, so the checks below still run.
    void AtRest(Driver& driver) override {
        FollowLessonsToTheirEnd(driver);
        EXPECT_FALSE(GuideTargets::Instance().IsAnyLifted());
        const auto* shop = UIModule::GetUI<DecorateUI>();
        // Either of the two windows means that the camera is on a house. The same value decides
        // below whether the signs must be hidden.
        const bool looksAtHouse = shop || UIModule::GetUI<BuildUI>();
        EXPECT_EQ(VillageScene::Instance().camera->IsFocused(), looksAtHouse);
        for (const auto& [area, place] : VillageScene::Instance().Places()) {
            ExpectSigns(area, looksAtHouse);
            ExpectPieces(area, *place.Get());
        }
        EXPECT_EQ(driver.TextOf("MainUI/textGoldCount"), fmt::to_string(Player().GetGold()));
        for (const Boost boost : allBoosts) ExpectBoost(driver, boost);
        EXPECT_EQ(driver.IsShown("MainUI/taskRp"), Tasks().IsAnyComplete());
        if (shop) ExpectOffers(*shop);
        if (UIModule::GetUI<TaskUI>()) ExpectTasks(driver);
    }

    // An area that is still making has no gold entry at all instead of a changing one. The pieces
    // are joined in the order in which they are stored, so 3 and 7 give "3 7" and a different
    // order counts as a difference.
    std::map<std::string, std::string> Kept() override {
        std::map<std::string, std::string> kept{{"lessons", Lessons().IsAllOver() ? "over" : "not over"}};
        for (const BuildAreaItemData& area : Village().Areas()) {
            kept[fmt::format("pieces at {}", area.id)] = fmt::format("{}", fmt::join(area.DecorateId, " "));
            if (!area.IsMaking()) kept[fmt::format("gold at {}", area.id)] = fmt::to_string(area.addupMoney);
        }
        // The entry is created by the first task, so without tasks the key is missing. The ids
        // stay in the order of their slots.
        for (const GameTask& task : Tasks().data.gameTasks) kept["tasks"] += fmt::format("{} ", task.taskID);
        const bool isClockBehind = Buffs().data.exitTime > VillageTime::Now();  // then the elapsed time is unknown
        // EndOf also writes to the remembered ends. It is skipped when the clock is behind, so
        // that an unreliable remaining time can't replace a good value.
        for (const Boost boost : {Boost::MoreGold, Boost::LessWaiting})
            if (!isClockBehind) kept[fmt::format("end of boost {}", int(boost))] = fmt::to_string(EndOf(boost));
        return kept;
    }

private:
    static constexpr int rich = 1'000'000;

    /// Gives the player some houses with some of their pieces, some gold and half-finished tasks. In half of the cases,
    /// more pieces are offered for a video.
    static void Settle(Random& chance) {
        Village().OpenUpTo(CurrentLevel());
        Player().AddGold(rich, "test");
        // NextHouse may return null when there is nothing more to build. The remaining rounds then
        // pass without effect.
        for (int houses = chance.Int(0, 12); houses > 0; --houses)
            if (const DecorateConfig* house = Village().NextHouse()) Village().Build(house->type);
        for (const DecorateConfig& piece : TableOf<DecorateConfig>())
            if (chance.Int(1, 3) == 1) Village().Add(piece);
        // Leaves exactly the drawn amount: with 1,000,250 gold and a draw of 1200, it spends
        // 999,050. This must follow the building, which happens while the player is rich.
        Player().SpendGold(Player().GetGold() - chance.Int(0, 3000), "test");
        // The progress is drawn up to twice the target, for example 0 to 10 for a target of 5, so
        // the draws cover unfinished tasks as well as finished ones.
        for (const GameTaskConfig& task : TableOf<GameTaskConfig>())
            Tasks().AddTaskProgress(TaskKind(task.id), chance.Int(0, task.target * 2));
        if (chance.Int(0, 1) == 0) return;
        // The loop writes into the table itself, so the value outlasts this call. It precedes the
        // passing of the refresh time, so that offers renewed by it are drawn with the new value.
        for (AreaConfig& area : TableOf<AreaConfig>()) area.adPoss = 70;
        Offers().Pass(Setting().decorateWindowRefreshTime);
    }

    // ---- moves

    static std::string Pinch(Driver& driver, Random& chance) {
        const int notches = chance.Int(-5, 5);
        driver.Wheel(notches);
        return fmt::format("wheel {}", notches);
    }

    // The points are shares of the window and keep clear of its edges. Three of them give a path
    // with a bend instead of a straight pull.
    static std::string Pull(Driver& driver, Random& chance) {
        const auto anywhere = [&] { return Vec2(chance.Float(.1f, .9f), chance.Float(.2f, .8f)); };
        driver.DragAt(std::array{anywhere(), anywhere(), anywhere()}, chance.Float(.1f, .6f));
        return "pulls the village";
    }

    // Gold is ready where a house is built and no batch is being made. After the tap, the area
    // begins its next batch, and Balance recognises the collected gold by this change.
    static std::string FetchGold(Driver& driver, Random& chance) {
        std::vector<int> ready;
        for (const BuildAreaItemData& area : Village().Areas())
            if (area.IsBuilt() && !area.IsMaking()) ready.push_back(area.id);
        if (ready.empty()) return "";
        const int area = ready[size_t(chance.Int(0, int(ready.size()) - 1))];
        TapOn(driver, Canvas::ToScreen(*SignsOf(area).FindBelow("coin")));
        return fmt::format("gold at {}", area);
    }

    // Taps the first target of the step, at the place where it is on the screen now. The tap thus
    // passes through the normal input, as a finger's would.
    static std::string FollowLesson(Driver& driver) {
        const GuideConfig* step = ShownStep();
        if (!step) return "";
        TapOn(driver, GuideTargets::Instance().Find(step->arrowId.at(0))->OnScreen());
        return fmt::format("does what lesson {} shows", step->id);
    }

    // TapAt takes shares of the window, not pixels: in a window of 540 by 960, the pixel (270,
    // 480) becomes (.5, .5).
    static void TapOn(Driver& driver, Vec2 pixel) {
        const Vec2 place = pixel / Window::Instance().Size();
        driver.TapAt(place.x, place.y);
    }

    // The window must be open as well, since a lesson can be current before its arrow is shown.
    static const GuideConfig* ShownStep() { return UIModule::GetUI<GuideUI>() ? Lessons().Current() : nullptr; }

    // ---- gold

    struct Books {
        uint64_t frame = 0;
        int gold = 0;
        // These vectors are copies, so later changes in the village leave the earlier snapshot as
        // it was.
        std::vector<BuildAreaItemData> areas;
        std::vector<GameTask> tasks;
        int goldVideos = 0, goldForVideo = 0;  ///< number of watched videos for gold; gold that the next one brings
        bool isVideoOn = false;
    };
    Books last;

    static Books Read() {
        Books books{.frame = Frame::Current().number,
                    .gold = Player().GetGold(),
                    .areas = Village().Areas(),
                    .tasks = Tasks().data.gameTasks,
                    .isVideoOn = GlobalData::Instance().IsLookVideo};
        for (const StimulateData& video : BoostVideos().data.datas)
            if (Boost(video.stimulateType) == Boost::GoldAtOnce) books.goldVideos = video.curClickCount;
        // A fixed amount plus a percentage of an area's output: with 50, an output of 300 and 20
        // percent, it is 50 + 300 * 20 / 100 = 110. Multiplying before dividing keeps small
        // percentages from being rounded to zero.
        books.goldForVideo =
            Setting().GoldAddX + Village().Output(Places::Instance().UnaffordableArea()) * Setting().GoldAddY / 100;
        return books;
    }

    /// Returns by how much the gold must have changed between two frames: for batches, pieces, tasks and videos.
    static int Balance(const Books& before, const Books& now) {
        // The reward comes from the earlier snapshot, because buying or collecting in the same
        // frame may already have changed what the next video brings. The loops below rely on areas
        // and tasks keeping their places in the lists. Example: a collected batch of 120 and a new
        // piece for 300 give -180.
        int gold = (now.goldVideos - before.goldVideos) * before.goldForVideo;
        for (size_t i = 0; i < now.areas.size(); ++i) {
            const BuildAreaItemData &was = before.areas[i], &is = now.areas[i];
            if (was.IsBuilt() && !was.IsMaking() && is.IsMaking()) gold += was.addupMoney;
            // New pieces are appended, so only the indices from the old size on are new: {3, 7}
            // followed by {3, 7, 9} leaves just the 9 to be paid.
            for (size_t piece = was.DecorateId.size(); piece < is.DecorateId.size(); ++piece) {
                EXPECT_FALSE(was.Has(is.DecorateId[piece])) << "the same decoration was added twice";
                // A piece that arrives while a video was on is free. The earlier flag counts, as
                // it tells what was going on before the piece came.
                if (!before.isVideoOn) gold -= TableOf<DecorateConfig>().Find(is.DecorateId[piece])->price;
            }
        }
        // A slot whose id has changed had its task finished, and the old id names the reward. If
        // it goes from task 4 to task 8, the reward of 4 is added.
        for (size_t i = 0; i < now.tasks.size(); ++i)
            if (const int task = before.tasks[i].taskID; task != now.tasks[i].taskID)
                gold += TableOf<GameTaskConfig>().Find(task)->reward;
        return gold;
    }

    // ---- checks

    static void FollowLessonsToTheirEnd(Driver& driver) {
        // Every round must finish the step it began with. Otherwise the ASSERT leaves the loop,
        // which would go on forever with a lesson that doesn't react to its tap.
        while (const GuideConfig* step = ShownStep()) {
            FollowLesson(driver);
            driver.Run(4);
            ASSERT_TRUE(Lessons().IsOver(step->id)) << "lesson " << step->id << " can't be followed";
        }
    }

    static Object& SignsOf(int area) { return *VillageScene::Instance().SignsOf(area).Children().front(); }

    static void ExpectSigns(int number, bool looksAtHouse) {
        const Object& signs = SignsOf(number);
        const BuildAreaItemData& area = Village().Area(number);
        // Signs are hidden as a whole while a house is looked at, so their contents are checked
        // only in the other case.
        EXPECT_EQ(signs.IsActive(), !looksAtHouse) << number;
        if (looksAtHouse) return;
        for (const auto& [name, state] : {std::pair{"NotUnlockObj", AreaState::Closed},
                                          {"ToUnLockObj", AreaState::Open},
                                          {"UnLockObj", AreaState::Built}})
            EXPECT_EQ(signs.FindBelow(name)->IsActive(), area.State() == state) << number << " " << name;
        // A group that takes taps must be fully visible, and one that doesn't must be fully
        // invisible. A fade that stopped halfway, say at .5, fails in both cases.
        if (const auto* group = signs.Get<AlphaGroup>()) EXPECT_EQ(group->alpha, group->taps ? 1 : 0) << number;
        if (!area.IsBuilt()) return;
        EXPECT_EQ(signs.FindBelow("progressBg")->Get<Animation>()->IsPlaying(), !area.IsMaking()) << number;
        // While a batch is being made, the sign announces its size; afterwards it shows the gold
        // that waits to be collected.
        const int gold = area.IsMaking() ? Village().Batch(number) : area.addupMoney;
        EXPECT_EQ(signs.FindBelow("moneyNumTxt")->Get<Text>()->Words(), fmt::format("+{}", gold)) << number;
    }

    /// Checks that each piece stands there once, in full size.
    static void ExpectPieces(int area, const Object& place) {
        // Comparing whole lists finds missing pieces, pieces that stand twice and a wrong order.
        // Children without moving parts don't count as pieces and are passed over.
        std::vector<std::string> standing, owned;
        for (const Object* each : place.Children()) {
            if (!each->Get<MovingParts>()) continue;
            standing.push_back(each->name);
            EXPECT_EQ(each->transform.Scale(), Vec3(1)) << each->name;
        }
        for (const int piece : Village().Area(area).DecorateId)
            owned.push_back(TableOf<DecorateConfig>().Find(piece)->res);
        EXPECT_EQ(standing, owned);
    }

    // Widgets are numbered from 1 and boosts from 0, so boost 0 belongs to "MainUI/buff1" and
    // "btnStimulateVideo1". A video button that doesn't exist at the moment is fine; one that does
    // must be useful, usable and completely faded in.
    static void ExpectBoost(Driver& driver, Boost boost) {
        const std::string number = fmt::to_string(int(boost) + 1), panel = "MainUI/buff" + number;
        EXPECT_EQ(driver.IsShown(panel), Buffs().Runs(boost)) << panel;
        if (Buffs().Runs(boost))
            EXPECT_EQ(driver.TextOf(panel + "/textBuffValue"), framework::TimeHelper::ToHHMMSS(Buffs().Left(boost)));
        const Object* video = driver.Find("btnStimulateVideo" + number);
        if (!video) return;
        EXPECT_TRUE(BoostVideos().IsOffered(boost) && !Buffs().Runs(boost))
            << "video " << number << " is offered although it has no effect";
        const auto& group = *video->Get<AlphaGroup>();
        EXPECT_TRUE(group.usable && group.alpha == 1 && video->transform.Scale() == Vec3(1)) << number;
    }

    static void ExpectOffers(const DecorateUI& shop) {
        const int area = shop.GetArg<int>();
        const std::vector<DecorateSingData>& offers = Offers().Of(area);
        EXPECT_LE(std::ranges::count_if(offers, &DecorateSingData::IsForVideo), 1);
        for (const DecorateSingData& offer : offers) {
            const DecorateConfig& piece = *TableOf<DecorateConfig>().Find(offer.decorateId);
            EXPECT_TRUE(piece.type == area && Village().CanOffer(piece)) << piece.id;
        }
        // A row with the "bought" mark stays in the list but is no longer an offer, so it must not
        // be counted.
        const auto isOpen = [](const Object* row) { return row->IsActive() && !row->FindBelow("bought")->IsActive(); };
        EXPECT_EQ(std::ranges::count_if(shop.Get("layout")->Children(), isOpen), int(offers.size()));
    }

    static void ExpectTasks(Driver& driver) {
        EXPECT_EQ(driver.TextOf("TaskUI/textGoldCount"), fmt::to_string(Player().GetGold()));
        // The index runs along with the rows: the first row shows task 0, the third task 2.
        // Exactly one of the three buttons is expected in each row. With no waiting time, a
        // progress of 3 and a target of 5, it is "btn_ad_finish_task", next to the text "3/5".
        for (size_t i = 0; const std::string row : {"TaskUI/TaskItem/", "TaskUI/TaskItem_02/", "TaskUI/TaskItem_03/"}) {
            GameTask& task = Tasks().data.gameTasks[i++];
            const int target = TableOf<GameTaskConfig>().Find(task.taskID)->target;
            const bool waits = task.LeftTimer() > 0, isDone = task.taskProgress >= target;
            EXPECT_EQ(driver.IsShown(row + "btn_ad_skip_timer"), waits) << row;
            EXPECT_EQ(driver.IsShown(row + "btn_finish_task "), !waits && isDone) << row;
            EXPECT_EQ(driver.IsShown(row + "btn_ad_finish_task"), !waits && !isDone) << row;
            if (!waits) EXPECT_EQ(driver.TextOf(row + "task_txt"), fmt::format("{}/{}", task.taskProgress, target));
        }
    }

    /// Returns when a boost ends, in seconds of the clock. Changes by a few seconds are ignored.
    int EndOf(Boost boost) {
        constexpr int some = 10;
        const int now = VillageTime::Now(), left = Buffs().Left(boost);
        int& end = ends[size_t(boost)];
        // At 1000 with 60 left, the end becomes 1060. At 1003 with 55 left, the sum is 1058, which
        // is close enough to keep 1060. With nothing left, a past end stays, but one more than 10
        // ahead is replaced by the present time, since the boost has stopped early.
        if (left > 0 ? std::abs(now + left - end) > some : end > now + some) end = now + left;
        return end;
    }
    // Indexed by the value of the boost, so the boosts that Kept passes must have the values 0 and
    // 1.
    std::array<int, 2> ends{};
};

}  // namespace parking

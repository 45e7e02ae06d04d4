/*
 * Lets a random player loose on the game and checks after its moves that coins, things, tools and
 * looks still agree. Before the start some switches may be inverted; Begin() then picks a level
 * and takes the first snapshot of the account. From then on Move() chooses one step at a time from
 * what the controls allow, Watch() compares the account with the previous snapshot, and AtRest()
 * examines the whole closet. Random choices come from the Random that is passed in, and the checks
 * read the same singletons that the game itself uses.
 */
#pragma once
#include "common/start/games.h"
#include "common/tables/table.h"
#include "engine/ui/pointer.h"
#include "engine/ui/text.h"
#include "sdk/bridge/operations.h"
#include "sorting/base/switches/process_control.h"
#include "sorting/base/tables/setting_config.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/level/cupboard/scene_skin_pool.h"
#include "sorting/level/hud/useful_tools.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/player/progress/level_path.h"
#include "sorting/player/skins/shown_look.h"
#include "sorting/player/skins/skin_control.h"
#include "sorting/start/game_start.h"
#include "tests/common/playground.h"
#include "tests/sorting/game.h"

#include <fmt/ranges.h>

#include <set>

namespace sorting {

/// The player's coins, finished closets and looks, to check each payment.
struct Account {
    // The initial values are read from the running game, so creating an Account takes a snapshot.
    int coins = ItemManager::Instance().GetGoldCount();
    size_t closets = Progress().levelScoreDic.size();
    size_t looks = Progress().unlockSceneSkinList.size();

    // The rooms are counted by now; the looks of all kinds of things are added to them, so any new
    // look raises the sum.
    Account() {
        for (const auto& [kind, skin] : Progress().skins) looks += skin.SkinList.size();
    }
};

/// Starts the game with some feature switches inverted, and sometimes without videos.
class OtherStart : public GameStart {
public:
    // Must run before the game is built, as the choice is only applied when the tables are read.
    // Each switch is inverted in one of four cases, and videos are missing in one of eight.
    static void Choose(Random& chance) {
        // Without this, switches of an earlier choice would stay in the list.
        turned.clear();
        for (const Switch each : {&ChannelProcedureConfig::IsNewGuideStep, &ChannelProcedureConfig::IsNewShopRule,
                                  &ChannelProcedureConfig::IsLockGrid, &ChannelProcedureConfig::IsDrawDirectly,
                                  &ChannelProcedureConfig::IsNextBtnDelay})
            if (chance.Int(1, 4) == 1) turned.push_back(each);
        hasVideos = chance.Int(1, 8) > 1;
    }
    static void Register() {
        RegisterGame();
        // The scene is registered after the usual registration and builds the game with
        // OtherStart, which brings ReadTables() below into play.
        Scenes::Register("MineGameMain", [] {
            constexpr int gameId = 3002;
            BuildGame<OtherStart>(gameName, gameId);
        });
    }

private:
    bool ReadTables() override {
        // A switch has to be 0 or 1 for this: 1 - 0 gives 1 and 1 - 1 gives 0.
        for (const Switch each : turned)
            for (ChannelProcedureConfig& row : TableOf<ChannelProcedureConfig>()) row.*each = 1 - row.*each;
        // The answer reads hasVideos when it is asked.
        ISDK::Current().Answer(AdsOperations::IsVideoReadyStatic, [] { return hasVideos; });
        return !LevelTable().IsEmpty();
    }

    using Switch = int ChannelProcedureConfig::*;
    // Static, because the choice is made before an object of this class exists.
    inline static std::vector<Switch> turned;
    inline static bool hasVideos = true;
};

/// Describes the potting shed to the restless player.
class Playground : public common::Playground {
public:
    void BeforeStart(Random& chance) override {
        // The exchange returns false only the first time, so the rules are drawn once and stay the
        // same if the game is started again.
        if (!std::exchange(hasRules, true)) OtherStart::Choose(chance);
        common::Games::Instance().Add({"sorting", gameName, OtherStart::Register});
    }

    void Begin(Driver& driver, Random& chance) override {
        // Progress is changed only when the closet is there and FlyUI has been loaded.
        driver.RunUntil([] { return Moves().Board() && UIModule::GetUI("FlyUI"); });
        constexpr int lastLesson = 4, farthest = 200;
        // Three of four runs begin at a level from 5 to 200, the others at one of the four levels
        // with lessons.
        const int level = chance.Int(0, 3) ? chance.Int(lastLesson + 1, farthest) : chance.Int(1, lastLesson);
        LevelData& progress = Progress();
        // Lessons before the chosen level count as done. At level 3 the first two are true and the
        // third is false, and it stays false at level 4.
        progress.firstLevelGuide = level > 1;
        progress.secondLevelGuide = level > 2;
        progress.thirdLevelGuide = level > lastLesson;
        // In one of three runs the player has already unlocked ten levels more than the current
        // one.
        progress.unlockLevel = level + (chance.Int(0, 2) ? 0 : 10);
        // The upper end is the size itself, one past the last entry, so the state after the last
        // reward occurs too.
        progress.SettleRewardLevel = chance.Int(0, int(Setting().SettleRewardLevel.size()));
        if (chance.Int(0, 1)) ItemManager::Instance().AddGoldCount(chance.Int(1, 3000));
        LevelControl::Instance().SkipLevel(level);
        // Comes after the gift of coins and the jump, or Watch() would take the gift for a payment
        // without a reason.
        seen.emplace();

        constexpr std::string_view buttons[] = {
            "btnSetting",   "btnLevel", "BtnHandBook", "btnReStart",     "btnRecall",        "btnTidy", "btnTidyAD",
            "btnStorageAD", "btnBuy",   "btnBuyAD",    "btnGetGoldByAD", "btnNextLevelByAD", "Chain_1", "btnNextLevel"};
        loved = {buttons[size_t(chance.Int(0, int(std::size(buttons)) - 1))]};
        shunned = {"btnHome",          "btnLevel",  "btnReStart", "btnNextLevel",
                   "btnNextLevelByAD", "BtnSelect", "btnVoiceOn", "btnShakeOn"};
        constexpr std::string_view guests[] = {"", "TimeChallengeUI", "ReviveUI", "PreInsertUI"};
        guest = guests[size_t(chance.Int(0, int(std::size(guests)) - 1))];
    }

    /// Makes the next move: opens the doors or a compartment, selects a basket that suits it, and swipes over all
    /// columns from the back to the front.
    std::string Move(Driver& driver, Random& chance) override {
        // An empty text means that no move was made.
        if (!IsPlaying()) return "";
        // One move in sixty opens the guest, over whatever is going on.
        if (!guest.empty() && chance.Int(1, 60) == 1) {
            UIModule::Open(guest, Args(chance.Int(0, 3)));
            return fmt::format("{} comes", guest);
        }
        // During a lesson one move in three follows the hand; the others do what they like, as an
        // impatient player would.
        if (GuideControl::Instance().IsGuiding() && chance.Int(0, 2) == 0) {
            FollowHand(driver);
            return "follows the hand";
        }
        const MoveControl& moves = Moves();
        // These two pointers describe the state before this move. After ChooseBasket() they may be
        // out of date, so the swipe asks MoveControl again.
        const GridEntity* grid = moves.curGridEntity.Get();
        const ItemGroupEntity* basket = moves.selectedBasket.Get();
        if (!moves.isOpenFridge) return Tap(driver, closetMiddle, "doors");
        if (!grid) return OpenGrid(driver, chance);
        // Half of these moves end the taking out. The other half go on and may swipe while things
        // are being taken out.
        if (moves.IsRecallState && chance.Int(0, 1)) return driver.Tap("btnRecall") ? "puts things in again" : "";
        std::string step;
        // A basket that still fits is kept in nine of ten moves, so that several swipes in a row
        // fill the compartment.
        if (!basket || !moves.Board()->HasRoomFor(*grid, *basket) || chance.Int(1, 10) == 1)
            step = ChooseBasket(driver, chance);
        // Choosing may have closed the compartment instead, or only moved the bench, so there must
        // still be an open compartment and a selected basket.
        if (IsPlaying() && moves.curGridEntity && moves.selectedBasket) step += Swipe(driver, chance);
        return step;
    }

    // Looks at the difference to the last snapshot, so a payment is judged in the frame in which
    // the purse changes.
    void Watch() override {
        if (!seen) return;  // Begin() hasn't run yet
        const Account now;
        // Positive if coins came in. Spending is accepted only as the exact price of tidying or
        // together with a new look.
        const int paid = now.coins - seen->coins;
        if (paid > 0)
            EXPECT_TRUE(IsDue(paid, now.closets > seen->closets)) << paid << " coins were paid without a reason";
        else if (paid < 0)
            EXPECT_TRUE(paid == -tidyPriceGold || now.looks > seen->looks)
                << -paid << " coins were spent without a purchase";
        // Replaced even after a failure, so that one wrong payment is reported once and not in
        // each later frame.
        seen = now;
    }

    void AtRest(Driver& driver) override {
        const LevelControl& levels = LevelControl::Instance();
        // The checks below dereference the board. The cast to void allows a return together with
        // the failure in a function without a result.
        if (!Moves().Board()) return void(ADD_FAILURE() << "there is no closet");
        CheckThings(*Moves().Board());
        const UIObject& title = *UIModule::GetUI("TitleUI");
        // While the result is shown, the title belongs to the level of that result, which need not
        // be the current one.
        const int level = levels.IsGameOver() ? levels.LastResult().level : Progress().CurrentLevel;
        EXPECT_EQ(title.Get<Text>("textLevel")->Words(),
                  LangModule::GetFormat("MVK_MainUI_Level", {fmt::to_string(level)}));
        EXPECT_EQ(title.Get("Top")->transform.AnchoredPosition().y, 0) << "the title is not in its place";
        // Comparing the two values covers both mistakes: a finished closet without a result, and a
        // result over a closet in play.
        EXPECT_EQ(levels.IsGameOver(), UIModule::GetUI("SettleUI") != nullptr)
            << "the result must be shown if the closet is finished, and only then";
        // The checks of play expect an unfinished level, so a finished one ends here.
        if (levels.IsGameOver()) {
            EXPECT_TRUE(driver.IsShown("btnCommonGold") || driver.IsShown("BtnNoGoldNext"))
                << "there is no button to continue";
            return;
        }
        CheckPlay(driver, *Moves().Board());
        CheckSight(*Moves().Board());
        CheckLooks(*Moves().Board());
    }

    // Turns progress into texts under readable names, so that a difference shows what has changed.
    std::map<std::string, std::string> Kept() override {
        const LevelData& progress = Progress();
        std::map<std::string, std::string> kept{
            {"coins", fmt::to_string(ItemManager::Instance().GetGoldCount())},
            {"level", fmt::to_string(progress.CurrentLevel)},
            {"stars", fmt::to_string(progress.levelScoreDic)},
            {"rooms", fmt::format("{} of {}", progress.sceneSkin, progress.unlockSceneSkinList)},
            {"dresses", fmt::format("{} of {}", progress.closetSkin, progress.unlockClosetSkinList)},
            {"next dress", fmt::format("{} % of {}", progress.RewardProgress, progress.SettleRewardLevel)}};
        // While a look is on trial, the look to return to is in tempBackSkinId; otherwise the
        // chosen one is in itemId.
        for (const auto& [kind, skin] : progress.skins)  // without looks that are only tried on
            kept["looks of " + kind] =
                fmt::format("{} of {}", skin.tempSkinId ? skin.tempBackSkinId : skin.itemId, skin.SkinList);
        const ClosetBoard* board = Moves().Board();
        // A finished closet has no compartments to report, only the progress above.
        if (!board || LevelControl::Instance().IsGameOver()) return kept;
        // A lesson starts from scratch until it has added its storage box.
        const int boxes = RecordOfLevel(board->Level()).StorageNum;
        // With a lesson and 0 boxes the compartments are left out; with a lesson and 1 box, or
        // without a lesson, they are listed.
        if (boxes > 0 || !GuideControl::HasLesson(board->Level()))
            for (const Ref<GridEntity>& grid : board->closet.Grids()) kept[grid->uid] = Places(*grid.Get());
        return kept;
    }

    /// No screen of this game pauses it.
    bool HasWindow() const override { return false; }

private:
    static constexpr Vec2 closetMiddle{.5f, .55f};

    // ---- moves

    /// Whether the closet can be touched and nothing covers it.
    static bool IsPlaying() {
        // Hit() takes pixels, so the share is multiplied by the size of the window: in one of 1000
        // by 2000, the place is 500, 1100.
        return Moves().Board() && !Moves().isBlocked && !InputBlock::IsOn() &&
               !PointerEvents::Instance().Hit(closetMiddle * Window::Instance().Size());
    }
    // The name is returned whether or not the touch has an effect.
    static std::string Tap(Driver& driver, Vec2 place, std::string name) {
        driver.TapAt(place.x, place.y);
        return name;
    }
    template <class T>
    static T* OneOf(const std::vector<T*>& all, Random& chance) {
        // Int() includes both ends, hence the - 1. An empty list gives null, which the callers
        // treat as having no choice.
        return all.empty() ? nullptr : all[size_t(chance.Int(0, int(all.size()) - 1))];
    }

    static std::string OpenGrid(Driver& driver, Random& chance) {
        const ClosetBoard& board = *Moves().Board();
        // One time in ten a compartment that suits no basket may be opened too, so that closing it
        // without success is played as well.
        const bool isClumsy = chance.Int(1, 10) == 1;
        std::vector<GridEntity*> good;
        for (const Ref<GridEntity>& grid : board.closet.Grids()) {
            const bool isOfUse = std::ranges::any_of(
                board.row.Baskets(), [&](const auto& basket) { return board.HasRoomFor(*grid.Get(), *basket.Get()); });
            // Clumsy or not, the player keeps to what a lesson allows.
            if ((isOfUse || isClumsy) && Moves().allowsGrid(*grid.Get())) good.push_back(grid.Get());
        }
        const GridEntity* grid = OneOf(good, chance);
        // Nothing is left to fill, so the player goes to the next level if the button is there,
        // and otherwise makes no move.
        if (!grid) return driver.IsShown("btnNextLevel") && driver.Tap("btnNextLevel") ? "is content" : "";
        return Tap(driver, Shed::Share(grid->OnScreen(Vec3(.5f))), "opens " + grid->uid);
    }

    static std::string ChooseBasket(Driver& driver, Random& chance) {
        const ClosetBoard& board = *Moves().Board();
        std::vector<ItemGroupEntity*> good;
        for (const Ref<ItemGroupEntity>& basket : board.row.Baskets())
            if (board.HasRoomFor(*Moves().curGridEntity.Get(), *basket.Get()) && Moves().allowsBasket(*basket.Get()))
                good.push_back(basket.Get());
        const ItemGroupEntity* basket = OneOf(good, chance);
        // No basket fits into the open compartment, so it is closed, and a later move can open
        // another one.
        if (!basket) return driver.IsShown("btnCloseGrid") && driver.Tap("btnCloseGrid") ? "closes" : "";
        const Vec2 place = Shed::PlaceOf(*basket);
        // A basket this close to the edge, or beyond it, can't be touched reliably and is brought
        // nearer first.
        if (place.x > .04f && place.x < .96f) return Tap(driver, place, "takes " + basket->uid);
        // The drag leads away from the side where the basket is. At x -.1 it goes from .2 to .8,
        // which moves the bench to the right.
        const Vec2 along[] = {{place.x < .5f ? .2f : .8f, .03f}, {place.x < .5f ? .8f : .2f, .03f}};
        driver.DragAt(along, .2);
        return "along the bench";
    }

    static std::string Swipe(Driver& driver, Random& chance) {
        const Cell cells = Moves().curGridEntity->content.cells;
        std::vector<Vec2> way;
        if (chance.Int(1, 4) == 1) {
            // One swipe in four joins three random columns, which may repeat.
            for (int i = 0; i < 3; ++i)
                way.push_back(Shed::ColumnPlace(chance.Int(0, cells.x - 1), chance.Int(0, cells.z - 1)));
        } else {
            // Two points for each row are enough, as the drag passes the columns between them. A
            // compartment 4 deep gives 8 points.
            for (int z = cells.z - 1; z >= 0; --z)
                for (const int x : {0, cells.x - 1}) way.push_back(Shed::ColumnPlace(x, z));
        }
        // The time grows with the number of points: 8 points take between .4 and 2.4 seconds.
        driver.DragAt(way, chance.Float(.05f, .3f) * double(way.size()));
        return fmt::format(" over {} columns", way.size());
    }

    // ---- checks

    /// Whether a payment is justified: each closet pays once, and once more for a video.
    bool IsDue(int paid, bool isNewCloset) {
        const LevelControl& levels = LevelControl::Instance();
        const LevelControl::Result& result = levels.LastResult();
        // Together with a new closet only its own coins may come, without the share for a video.
        if (isNewCloset) return paid == result.gold;
        // The reward for an inserted video is due only while its window exists.
        if (UIModule::GetUI("PostInsertUI") && paid == Setting().InterstReward) return true;
        // The plain coins were paid before, so a video adds the rest: with 30 coins and a ratio of
        // 3 it pays 60. The level is noted only if the amount is right, and a second payment for
        // the same level finds it there and fails.
        return paid == result.gold * (levels.offeredRatio - 1) && multiplied.insert(result.level).second;
    }

    /// Checks that each thing is in exactly one place, and that the things in a compartment match its data.
    static void CheckThings(const ClosetBoard& board) {
        // One set for compartments and baskets, so a thing that is in both is noticed as well.
        std::set<int> ids;
        int things = 0, planned = 0;
        for (const Ref<GridEntity>& grid : board.closet.Grids()) {
            EXPECT_EQ(grid->Things().size(), grid->content.Things().size()) << grid->uid;
            // The open compartment is moved towards the player, so only the others must be near
            // their place.
            const bool isOpen = grid == Moves().curGridEntity;
            EXPECT_TRUE(isOpen || distance(grid->transform.Position(), grid->place) < 1.1f)
                << "compartment is out of its place: " << grid->uid;
            for (const Ref<ItemEntity>& thing : grid->Things()) {
                // With equal counts and different ids, finding each thing in the data means that
                // both sides hold the same ones.
                EXPECT_TRUE(grid->content.Find(thing->id)) << grid->uid;
                EXPECT_EQ(thing->transform.Scale(), Vec3(1)) << grid->uid;
                EXPECT_TRUE(ids.insert(thing->id).second) << "a thing is in two places, one of them is " << grid->uid;
                // A negative basket marks a thing that came from none. It is left out, as the plan
                // counts only what baskets supply.
                things += thing->basket >= 0;
            }
        }
        for (const Ref<ItemGroupEntity>& basket : board.row.Baskets())
            for (const Ref<ItemEntity>& thing : basket->Waiting()) {
                EXPECT_TRUE(ids.insert(thing->id).second) << "a thing is in two places, one of them is " << basket->uid;
                ++things;
            }
        // The plan is read anew from the table, so the sum doesn't depend on what happened during
        // play.
        for (const auto& basket : ClosetPlan::Read(*ClosetOf(board.Level())).baskets) planned += basket.count;
        EXPECT_EQ(things, planned);
    }

    /// Checks that the player can go on.
    void CheckPlay(const Driver& driver, const ClosetBoard& board) const {
        const MoveControl& moves = Moves();
        EXPECT_FALSE(moves.isBlocked) << "input is blocked";
        // Taking out needs an open compartment. Its pointer is followed only in that state, thanks
        // to the order of the condition.
        EXPECT_TRUE(!moves.IsRecallState || moves.curGridEntity->HasSomethingToTake())
            << "the player is taking things out, but there are none";
        EXPECT_TRUE(CanFollow(GuideControl::Instance().Step(), driver))
            << "the player can't do what the lesson asks for in step " << int(GuideControl::Instance().Step());
        // Compares with the last snapshot, so the number on the screen must have caught up with
        // the purse at rest.
        EXPECT_EQ(driver.TextOf("textGold"), fmt::to_string(seen->coins));
        EXPECT_EQ(board.closet.Doors().IsOpen(), moves.isOpenFridge);
        CheckTools(driver);
    }

    /// Checks that each tool is shown exactly while it is useful, and that none covers another. A tool that needs a
    /// video may be missing.
    static void CheckTools(const Driver& driver) {
        // A share of 0 gives the corner with the lowest coordinates, 1 the opposite one, both on
        // the screen, so buttons with different parents can be compared.
        const auto corner = [](const Object& button, Vec2 share) {
            return Canvas::ToScreen(button, button.transform.Rect().At(share));
        };
        std::vector<const Object*> shown;
        for (const std::string_view tool : toolButtons) {
            const Object* button = driver.Find(tool);
            const bool isUseful = Moves().isOpenFridge && UsefulTools().contains(tool);
            // A button on show must be useful. A missing one must be useless, or have a name that
            // ends with AD.
            EXPECT_TRUE(button ? isUseful : !isUseful || tool.ends_with("AD")) << tool;
            if (!button) continue;
            EXPECT_EQ(button->transform.Scale(), Vec3(1)) << tool;
            for (const Object* other : shown) {
                // Two rectangles are apart if one begins where the other ends, or later, in x or
                // y. Ranges of 0 to 100 and 100 to 200 only touch, and pass.
                const bool isApart = any(greaterThanEqual(corner(*button, Vec2(0)), corner(*other, Vec2(1)))) ||
                                     any(greaterThanEqual(corner(*other, Vec2(0)), corner(*button, Vec2(1))));
                EXPECT_TRUE(isApart) << tool << " and " << other->name << " cover each other";
            }
            // Added after the comparison, so each pair is compared once and no button with itself.
            shown.push_back(button);
        }
    }

    /// Checks that all compartments, or the open one, and some baskets are in sight.
    static void CheckSight(const ClosetBoard& board) {
        const auto isInSight = [](Vec2 place) { return place.x > 0 && place.x < 1 && place.y > 0 && place.y < 1; };
        const Ref<GridEntity>& open = Moves().curGridEntity;
        // With an open compartment the view may leave the others out, so only that one has to be
        // visible.
        for (const Ref<GridEntity>& grid : board.closet.Grids())
            if (!open || grid == open) EXPECT_TRUE(isInSight(Shed::Share(grid->OnScreen(Vec3(.5f))))) << grid->uid;
        const auto isSeen = [&](const auto& basket) { return isInSight(Shed::PlaceOf(*basket.Get())); };
        EXPECT_TRUE(std::ranges::any_of(board.row.Baskets(), isSeen)) << "no basket is visible";
    }

    /// Checks that things and room have the chosen looks, and that looks the player doesn't own are only tried on.
    static void CheckLooks(const ClosetBoard& board) {
        for (const Ref<ItemGroupEntity>& basket : board.row.Baskets()) {
            // The look may be the basket's own, one the player owns, or one whose trial began at
            // this very level.
            const int look = ShownLook(basket->groupid, basket->configItemId);
            EXPECT_EQ(basket->Look(), TableOf<ShopItemConfig>().Find(look)->ResPath);
            EXPECT_TRUE(look == basket->configItemId || SkinControl::IsOwned(look) ||
                        SkinControl::SkinOf(basket->groupid).tryoutStartLevel == board.Level())
                << look << " is neither owned nor on trial";
        }
        // A level with a SceneID other than 0 brings its own room, which goes before the one the
        // player has chosen.
        const int ownRoom = ClosetOf(board.Level())->SceneID;
        EXPECT_EQ(SceneSkinPool::Instance().Shown(), ownRoom ? ownRoom : Progress().sceneSkin);
    }

    /// Whether the player can do what the lesson asks for.
    static bool CanFollow(GuideStep step, const Driver& driver) {
        using enum GuideStep;
        const MoveControl& moves = Moves();
        const auto fits = [&](const Ref<ItemGroupEntity>& basket) {
            // The pointers are tested first, so a missing compartment or basket counts as not
            // fitting.
            return moves.curGridEntity && basket &&
                   moves.Board()->HasRoomFor(*moves.curGridEntity.Get(), *basket.Get());
        };
        switch (step) {
            // A compartment can be chosen only while none is open.
            case ChooseGrid:
            case ChooseGrid2:
            case ChooseGrid3: return !moves.curGridEntity;
            case ChooseBasket:
            case ChooseBasket2:
            case ChooseBasket3:
                // The basket must fit and be allowed as well, since a lesson may restrict the
                // choice to a basket that has no room.
                return std::ranges::any_of(moves.Board()->row.Baskets(), [&](const auto& basket) {
                    return fits(basket) && moves.allowsBasket(*basket.Get());
                });
            case PutItemSlider:
            case PutItemSlider2: return fits(moves.selectedBasket);
            case RecallSlider: return moves.IsRecallState;
            case CloseGride: return driver.IsShown("btnCloseGrid");
            case NextLevel: return driver.IsShown("btnNextLevel");
            case Recall: return driver.IsShown("btnRecall");
            case ClickStorage: return driver.IsShown("btnStorage");
            case ClickTidy: return driver.IsShown("btnTidy");
            // Other steps ask for nothing that could be checked here.
            default: return true;
        }
    }

    /// Follows the hand of a lesson, and checks that this leads to the next step.
    static void FollowHand(Driver& driver) {
        const GuideControl& guide = GuideControl::Instance();
        const GuideStep step = guide.Step();
        // A step may need several gestures, so the hand is followed up to ten times, until the
        // step changes.
        for (int times = 0; times < 10 && guide.Step() == step; ++times) {
            std::vector<Vec2> way;
            driver.Run(1);
            // Samples the hand in 70 frames to find out how far it moves.
            for (int frame = 0; frame < 70; ++frame) {
                const Object* hand = driver.Find("imgFinger");
                if (!hand) return;  // the hand only appears once the open compartment is closed
                way.push_back(Shed::Share(Canvas::ToScreen(*hand, Vec2(0))));
                driver.RunFrames(1);
            }
            // The ends are those with the lowest and highest x, so a drag goes from left to right
            // whichever way the hand moves.
            const auto [left, right] = std::ranges::minmax(way, {}, &Vec2::x);
            const Vec2 ends[] = {left, right};
            // A hand that keeps its place asks for a tap.
            left == right ? driver.TapAt(left.x, left.y) : driver.DragAt(ends, .4);
        }
        EXPECT_NE(guide.Step(), step) << "following the hand doesn't complete the step";
    }

    static std::string Places(const GridEntity& grid) {
        std::vector<std::string> places;
        // Lists kinds and not ids, and sorts them, so two equal things that change places make no
        // difference.
        for (const Stored& thing : grid.content.Things())
            places.push_back(fmt::format("{} at {} {} {}", thing.kind, thing.at.x, thing.at.y, thing.at.z));
        std::ranges::sort(places);
        return fmt::format("{}{}", grid.isLocked ? "locked " : "", places);
    }

    // Set by the first start and never cleared.
    bool hasRules = false;
    std::string guest;            ///< a screen that no level uses yet; only this player opens it
    std::optional<Account> seen;  ///< values in the last frame
    std::set<int> multiplied;     ///< levels whose coins were multiplied by a video
};

}  // namespace sorting

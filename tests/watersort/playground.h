/*
 * Lets a random player loose on the game and states what must hold while he plays. BeforeStart
 * chooses a variant, Begin draws switches and progress, and Move makes one pour, uses a prop or
 * starts a level. Watch compares level and coins with those of its last call, AtRest checks the
 * screen against the record once things have settled, and Kept takes a snapshot of the progress.
 * The switches drawn by Begin are stored here, because Watch has to put them back after a start.
 */
#pragma once
#include "engine/core/json.h"
#include "engine/platform/files.h"
#include "framework/json/json.h"
#include "tests/common/playground.h"
#include "tests/watersort/promising_pour.h"
#include "tests/watersort/ways_to_play.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/extras/day_reward/day_reward_data.h"
#include "watersort/extras/gifts/gift_level_ctrl.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/tasks/task_manager.h"

#include <iterator>
#include <utility>

namespace watersort {

/// Describes the glasshouse to the restless player: the path of levels with its boards and props, and everything at
/// home.
class Playground : public common::Playground {
public:
    void BeforeStart(Random& chance) override {
        static constexpr void (*forms[])() = {RegisterGame, RegisterAlternativeGame, RegisterSecondLayout};
        // The variant is drawn once and then kept, so later starts in the same run build the same
        // game.
        if (!form) form = forms[chance.Int(0, int(std::size(forms)) - 1)];
        Games::Instance().Add({"watersort", gameName, form});
    }
    void Begin(Driver& driver, Random& chance) override {
        // Says yes in times out of of cases: happens(3, 4) draws 1 to 4 and accepts 1, 2 and 3.
        const auto happens = [&](int times, int of) { return chance.Int(1, of) <= times; };
        constexpr std::string_view favourites[] = {
            "btnSkin",   "btnRank",    "btnSavePort",    "btnWheelR",      "btnAddCoin",      "btnSetting", "btnSkip",
            "btnItemAD", "btnRestart", "btnTreasureBox", "btnSpecialGift", "btnDirecUseItem", "btnGoto"};
        loved = {favourites[chance.Int(0, int(std::size(favourites)) - 1)]};
        // The settings and the restart may also be the favourite drawn above, and are then in both
        // lists.
        shunned = {"btnHome", "btnExitGame", "btnSetting", "btnRestart"};

        // This refers to the stored copy, so the lines below change what Watch will put back.
        CurProcessData& flow = switches.emplace(Features());
        flow.isOpenNewPop = happens(1, 2);
        flow.isOpenDeadReplay = happens(1, 2);
        flow.isUseReTap = happens(1, 4);
        flow.tipItemUsePop = happens(1, 4);
        flow.isOpenDragPush = happens(3, 4);

        if (happens(1, 2)) {  // settings of operators: frequent ads and gifts, and an edition of the path
            const Json wishes{{"ADOnlineConfig", "1_1_4_5_18_26_5"},
                              {"MvxGamingInsertControl", "1_2_1_0_0"},
                              {"MvxTimingInsertControl", "1_2_1_0_0_20_20_20"},
                              {"MvxLevelListControl", fmt::to_string(chance.Int(0, 3))}};
            const Json platform{{"ads", happens(2, 3)}, {"onlineParameters", wishes}};
            Files::Write(Files::DataFolder() + "/platform.json", platform.dump());
        }

        // The level he is compared with stays 0 in a first run, so Watch accepts level 1 but
        // nothing beyond it.
        if (happens(1, 10)) return;  // a new player
        LevelData& data = SavedProgress();
        data.curleveIndex = data.curMaxLevelIndex = chance.Int(5, 160);
        const WayToPlay* way = happens(1, 2) ? &ChooseFavourite(chance) : nullptr;
        if (way) loved = ButtonsTo(*way);
        // The level is noted after the progress was set, or Watch would take the jump to it for
        // skipped levels.
        level = ReachedLevel();
        data.coinNum = happens(1, 2) ? chance.Int(1, 200) : chance.Int(200, 5000);
        for (const ItemType prop : MainfunItemSortList()) PropStock(prop)->curHaveNum = chance.Int(0, 4);
        LevelControl::Instance().CheckModelUnlocks();
        LevelControl::Instance().ExitModel(LevelExit::Home);
        // Half of the experienced players have a favourite way, and two thirds of these start in
        // it, which makes one in three.
        if (way && happens(2, 3)) GoStraightInto(*way);
        driver.Run(1);
    }

    // Returns a description of what was done, or nothing if no move was possible.
    std::string Move(Driver& driver, Random& chance) override {
        if (chance.Int(1, 4) == 1 && driver.IsShown("HomeMenuUI/btnStart") && !HasWindow()) {
            // The favourite is taken in two of three cases if it is on the screen. The list must
            // hold at least one button, because its first one is read here.
            const bool isLovedThere = driver.IsShown(loved.front()) && chance.Int(0, 2);
            return driver.Tap(isLovedThere ? loved.front() : "HomeMenuUI/btnStart") ? "plays" : "";
        }
        if (!CanPour(driver)) return "";
        const CupCtrl& board = CupCtrl::Instance();
        const auto tap = [&](std::string_view name) {
            if (driver.IsShown(name)) driver.Tap(name);
            // The frames run even if there was nothing to tap. Between 0 and 8 of them let the
            // next tap fall into an animation that is still going on.
            driver.RunFrames(chance.Int(0, 8));
        };
        if (chance.Int(1, 15) == 1) {
            const std::vector<ItemType> props = MainfunItemSortList();
            const std::string_view prop = ToName(props[chance.Int(0, int(props.size()) - 1)]);
            tap(prop);
            return std::string(prop);
        }
        const auto any = [&] { return chance.Int(0, int(board.Tubes().size()) - 1); };
        // A promising pour is preferred, then a merely useful one. One time in eight, or if there
        // is neither, two tubes are drawn blindly; they may be the same one, which is then tapped
        // twice. The type needs its namespace because the method Move hides it.
        std::optional<watersort::Move> move = PromisingPour(board.Tubes());
        if (!move) move = FirstUsefulMove(board.Tubes(), board.IsTapReady());
        if (!move || chance.Int(1, 8) == 1) move = watersort::Move{any(), any()};
        tap(fmt::format("cup{}", move->from));
        tap(fmt::format("cup{}", move->to));
        return fmt::format("pour {} {}", move->from, move->to);
    }

    void Watch() override {
        runPay.Watch();
        if (switches) ProcessControl::Instance().curProcessData = *switches;  // every start resets them
        // The exchange returns the level of the last call while storing the new one: after 41, a
        // 42 passes and a 43 fails. Falling back is allowed.
        EXPECT_LE(ReachedLevel(), std::exchange(level, ReachedLevel()) + 1) << "levels were skipped";
        // Only a rise since the last call counts as a payment; spending changes the stored sum and
        // nothing else.
        const bool isPaid = Purse::CurCoinNum() > std::exchange(coins, Purse::CurCoinNum());
        if (isPaid && !UIModule::GetUI("NComCupRewardUI")) {  // this gift comes again when a level is restarted
            const bool isOnPath = LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel;
            const std::string paid = PaidProgress() + (isOnPath ? "" : PaidSideProgress());
            // The first payment has nothing to be compared with and passes. From then on the saved
            // progress must differ from that at the payment before it.
            EXPECT_NE(paid, std::exchange(lastPaid, paid)) << "coins were paid twice for the same";
        }
    }

    void AtRest(Driver& driver) override {
        CheckWaysToPlay(HasWindow());
        // A window may cover the screen at rest, so the checks below are made only without one.
        if (HasWindow()) return;
        if (driver.IsShown("HomeMenuUI")) {
            EXPECT_EQ(driver.TextOf("HomeMenuUI/texCoinNum"), fmt::to_string(Purse::CurCoinNum()));
            EXPECT_FALSE(driver.IsShown("HomeMenuUI/imgfullMask")) << "home is covered without a reason";
        }
        const LevelMode* mode = LevelControl::Instance().CurMode();
        // Without a mode no level is being played, and there is no board to check.
        if (!mode) return;
        EXPECT_TRUE(CanPour(driver)) << "the level can't be played";
        EXPECT_EQ(driver.TextOf("texLevel"), mode->Title());
        EXPECT_EQ(driver.TextOf("texDownStep"), mode->Subtitle());
        ExpectSoundBoard();
        ExpectSoundProps(driver);
    }

    std::map<std::string, std::string> Kept() override {
        const LevelControl& levels = LevelControl::Instance();
        // In these moments the saved values are still changing, so a snapshot would not hold.
        const bool goesOn = MainFunUICtrl::Instance().IsFullMask() || QuickPass::Instance().startQuickPass;
        if (levels.CurMode() && goesOn) return {};  // a prop is at work, or the level is about to be paid
        std::map<std::string, std::string> kept{
            {"level", fmt::to_string(levels.CurMaxLevelIndex())},
            {"jar", fmt::to_string(SavedProgress().savePortCoin)},
            {"tasks", Tools::Json::ToJson(DataManagerPool::Of<TaskManager>().data.curGetTaskIds)}};
        // An empty purse leaves the entry out instead of giving it as 0.
        if (Purse::CurCoinNum() > 0) kept["coins"] = fmt::to_string(Purse::CurCoinNum());
        for (const ItemType prop : MainfunItemSortList())
            kept[std::string(ToName(prop))] = fmt::to_string(PropStock(prop)->curHaveNum);
        // The board is included only on the path and between pours, when no tube is in motion.
        if (levels.CurLevelModelType == LevelModelType::NormalModel && CupCtrl::Instance().IsAtRest())
            kept["board"] = Tools::Json::ToJson(SavedBoard::Current(levels.CurModelLevelIndex()));
        KeepLevel(kept);
        return kept;
    }

private:
    static void RegisterSecondLayout() {
        RegisterGame();
        // The scene is registered after the usual game has registered its own, and the switch is
        // set before the scene is built, so that the layout can depend on it.
        Scenes::Register("MineGameMain", [] {
            AdjustToolMono::Instance().isOpenIOS_CSK = true;
            BuildMainScene();
        });
    }

    bool CanPour(const Driver& driver) const {
        return driver.IsShown("cup0") && !driver.IsShown("imgFullMask") && !HasWindow();
    }

    /// Returns all saved data that changes when something pays coins, but not the coins. If it is the same at two
    /// payments, the same thing was paid twice.
    static std::string PaidProgress() {
        // Both are copies, so clearing the coins below leaves the real progress alone. The sum of
        // coins earned is cleared too, since it grows with a payment and would make any two
        // payments look different.
        LevelData progress = SavedProgress();
        TaskData tasks = DataManagerPool::Of<TaskManager>().data;
        progress.coinNum = tasks.comulGetCoin = 0;
        return Tools::Json::ToJson(progress) + Tools::Json::ToJson(tasks) +
               Tools::Json::ToJson(DataManagerPool::Of<WheelEvDayRewardManager>().data) +
               Tools::Json::ToJson(DataManagerPool::Of<GiftLevelManager>().data);
    }

    /// Checks that the tubes show what the record holds, and that the saved board matches the record, also while its
    /// steps are undone one by one and after a restart.
    static void ExpectSoundBoard() {
        const LevelControl& levels = LevelControl::Instance();
        const CupCtrl& board = CupCtrl::Instance();
        // Levels with beads have other vessels, for which the comparison of water and the place of
        // the lip make no sense.
        const bool hasTubes = dynamic_cast<CupItemCtrl*>(board.Cups().front().get());
        if (hasTubes) EXPECT_EQ(Difference(board), "");
        for (const auto& cup : board.Cups()) {
            EXPECT_TRUE(PointerEvents::Instance().Reaches(*cup->View().sceneObject.Get())) << cup->Index();
            // The type must be known before LipOf is called, because its cast is unchecked. The
            // lip may be less than one unit away from its place.
            if (hasTubes && cup->IsIdle())
                EXPECT_LT(glm::length(LipOf(*cup) - CupItem::RestOf(lip)), 1) << "an idle tube is not in its place";
        }
        // Pouring moves units but never adds or removes any, so a colour with four units at the
        // start still has four, wherever they lie.
        if (!levels.Endless()) EXPECT_EQ(AmountsOf(board.Tubes()), AmountsOf(*levels.ReadLevelTubes()));
        const SavedBoard* kept = levels.CurMode()->KeptBoard();
        if (!kept) return;
        EXPECT_EQ(Tools::Json::ToJson(*kept), Tools::Json::ToJson(SavedBoard::Current(kept->level)));
        std::optional<watersort::Board> again = levels.Endless() ? kept->Read() : kept->Resume();
        ASSERT_TRUE(again);
        // A copy, so that undoing and restarting below don't touch the board that is being played.
        watersort::Board shown = board.Record();
        // The boards are compared before the first step is undone and again after each one. The
        // loop ends when either has no step left.
        do EXPECT_EQ(again->Tubes(), shown.Tubes()) << "after " << shown.Steps().size() << " steps";
        while (shown.Undo() && again->Undo());
        if (levels.Endless()) return;
        // Both boards are restarted, which must lead to the same tubes however they got there.
        shown.Restart();
        again->Restart();
        EXPECT_EQ(again->Tubes(), shown.Tubes()) << "after restarting the level";
    }
    static constexpr CupItem::Lip lip = CupItem::Lip::Right;
    static Vec2 LipOf(Vessel& tube) { return static_cast<CupItemCtrl&>(tube).view.PlaceOf(lip); }
    static std::map<Colour, int> AmountsOf(const std::vector<Tube>& tubes) {
        // Only the sums per colour are kept, so two boards are equal here even if their tubes are
        // in another order.
        std::map<Colour, int> amounts;
        for (const Tube& tube : tubes)
            for (const Unit& unit : tube.units) ++amounts[unit.colour];
        return amounts;
    }

    static void ExpectSoundProps(const Driver& driver) {
        MainFunUICtrl& level = MainFunUICtrl::Instance();
        for (const ItemType type : MainfunItemSortList()) {
            EXPECT_FALSE(level.Prop(type)->IsBlocking()) << ToName(type) << " was started, but never ended";
            const std::string number = fmt::format("{}/texItemNum", ToName(type));
            // The number is compared only where it is shown.
            if (driver.IsShown(number)) EXPECT_EQ(driver.TextOf(number), fmt::to_string(PropStock(type)->curHaveNum));
        }
        // The prop and the board each remember whether a tap with it is pending, and the two must
        // agree.
        EXPECT_EQ(level.tapItemControl.isUsing, CupCtrl::Instance().IsTapReady());
    }

    void (*form)() = nullptr;  ///< registers the variant of the game that is chosen for the whole run
    // Empty until Begin has drawn them; until then Watch leaves the game's own switches alone.
    std::optional<CurProcessData> switches;
    RunPay runPay;
    // The values at the last call of Watch, against which the next call measures progress and
    // payments.
    int level = 0, coins = 0;
    std::string lastPaid;  ///< what PaidProgress() and PaidSideProgress() returned at the last payment
};

}  // namespace watersort

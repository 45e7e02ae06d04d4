/*
 * Runs the whole game under a scripted driver and checks what follows the last pour of a level:
 * payment, ranks, ads, ratings, skipping, revival and restart. The fixture opens a level, swaps
 * its board for one that is nearly solved, and hands over to the test. Tests act through taps on
 * tubes and widgets or by calling the game's singletons, then let the driver run until a screen
 * appears. Expected amounts have to be read before the step that changes them, because the
 * singletons show the live state. A restart keeps the player's progress only through the shared
 * data folder.
 */
#include "engine/platform/files.h"
#include "engine/platform/temporary_folder.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/screens/ui_module.h"
#include "tests/watersort/game.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/retries/second_chance.h"
#include "watersort/home/settlement/game_settle_ui.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/ads/ad_manager.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/skins/cup_skin_control.h"

#include <gtest/gtest.h>

#include <optional>

namespace watersort {
namespace {

/// A player at the end of level 12: one pour is left to be made.
class SettlementTest : public testing::Test {
protected:
    // The board is replaced only after the level has shown its first tube and the guide is closed,
    // so neither can disturb the taps that follow. The check is an EXPECT because the fatal ASSERT
    // macros cannot be used in a constructor.
    SettlementTest() {
        Start(12);
        EXPECT_TRUE(driver->RunUntil([&] { return driver->IsShown("cup0"); }, 100));
        driver->Run(1);
        UIModule::CloseForName("GuideUI");
        // The last number is the top unit. Tubes 0 and 1 are complete, tube 2 holds three units of
        // colour 3 and tube 3 the fourth, so pouring 3 onto 2 solves the board.
        Deal({"1/1/1/1", "2/2/2/2", "3/3/3", "3"});
        driver->Run(1);
    }

    void Start(int level) {
        // The running game ends before the next one is set up, so two games never share the data
        // folder.
        driver.reset();
        driver.emplace(Driver::Options{.start = [level] { OpenGame(level); }, .dataFolder = device.path});
    }
    /// Saves everything, ends the game and opens it again at home.
    void ComeBack() {
        // Losing the focus is the step that saves. It has to come before Start, which destroys the
        // game.
        driver->SetFocused(false);
        Start(0);
        ASSERT_TRUE(Shows("HomeMenuUI/btnStart"));
    }

    // The first tap picks up tube 3 and the second pours it into tube 2. This fits only the board
    // dealt by the constructor. A failed ASSERT leaves just this helper, and the calling test goes
    // on.
    void Win() {
        CupCtrl::Instance().Tap(3);
        CupCtrl::Instance().Tap(2);
        ASSERT_TRUE(Shows("GameSettleUI/btnNext"));
        driver->Run(1.2);
    }
    // Keeps the game running while it waits, and returns false if the widget has not appeared
    // within the limit.
    bool Shows(std::string_view widget) {
        return driver->RunUntil([&] { return driver->IsShown(widget); }, 20);
    }
    void WatchVideo() { common::WatchVideo(*driver); }

    static LevelControl& Levels() { return LevelControl::Instance(); }
    static LevelData& Progress() { return Levels().Data(); }
    static int Coins() { return Progress().coinNum; }

    // Declared before the driver and so destroyed after it: the folder outlives the game that
    // writes to it.
    const TemporaryFolder device;
    std::optional<Driver> driver;
};

TEST_F(SettlementTest, TheGameEndsWithoutErrorsWhileTheRanksAreShown) {
    Win();
    // Recording starts after the win, so the count is about the shutdown with the settlement still
    // open.
    const ConsoleRecord log;
    driver.reset();
    EXPECT_EQ(log.Count("", Severity::Error), 0);
}

TEST_F(SettlementTest, AWinPaysOnceAndLeadsHomeToTheNextLevel) {
    // All three are taken before the win, which moves the player on to level 13 and changes coins
    // and rank.
    const int coins = Coins(), price = Levels().CurPassLvCoin(), rank = RankControl::Instance().CurPlayerRank();
    Win();
    EXPECT_EQ(Coins(), coins + price);
    EXPECT_EQ(driver->TextOf("GameSettleUI/texCoinNum"), "+" + std::to_string(price));
    EXPECT_EQ(Progress().curleveIndex, 13);
    EXPECT_EQ(Progress().curMaxLevelIndex, 13) << "the next level must be open before the player continues";
    // A better place is a smaller number, so the rank has to fall.
    EXPECT_LT(RankControl::Instance().CurPlayerRank(), rank);
    EXPECT_GT(RankControl::Instance().CurPlayerScore(), 0);
    driver->Run(3);
    EXPECT_TRUE(driver->IsShown("GameSettleUI/RankItem"));

    EXPECT_TRUE(driver->Tap("btnNext"));
    // A second tap straight after the first must do no harm. Its result is ignored, but the coins
    // and the level checked below would reveal a double step.
    driver->Tap("btnNext");
    ASSERT_TRUE(driver->RunUntil([] {
        const HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>();
        return home && home->IsReady();
    }));
    driver->Run(3);
    EXPECT_EQ(driver->TextOf("HomeMenuUI/texCoinNum"), std::to_string(coins + price));
    DismissGreeting(*driver);
    EXPECT_TRUE(driver->Tap("btnStart"));
    ASSERT_TRUE(Shows("cup0"));
    EXPECT_EQ(Levels().CurLevelIndex(), 13);
}

TEST_F(SettlementTest, ATapShowsEverythingAtOnce) {
    CupCtrl::Instance().Tap(3);
    CupCtrl::Instance().Tap(2);
    driver->Run(.1);
    // Each check first taps the middle of the screen, so the wait itself does the skipping. The
    // short limit of 1 makes the test fail if the tap is ignored.
    const auto hasOpened = [&] {
        driver->TapAt(.5, .5);
        return driver->IsShown("GameSettleUI/objBloom");
    };
    ASSERT_TRUE(driver->RunUntil(hasOpened, 1)) << "a tap must skip the animation of the cork";
    driver->Run(.1);
    // One tap skips one stage: the button is still hidden here and appears only after the next
    // tap.
    EXPECT_FALSE(driver->IsShown("btnNext"));
    driver->TapAt(.5, .5);
    EXPECT_TRUE(driver->IsShown("btnNext"));
}

TEST_F(SettlementTest, ARatingIsAskedForBeforeTheCelebrationOrAfterIt) {
    // This driver gets no data folder from the test, so the file is written from inside the start
    // function, just before the game opens and can read it.
    const auto start = [level = Setting().EvaluateShowLevel] {
        Files::Write(Files::DataFolder() + "/platform.json", R"({"pages":{"store":"https://garden.example"}})");
        OpenGame(level);
    };
    // With an ad due, the rating comes first and the settlement is not open yet. Without one, the
    // settlement opens first and the rating lies over it. Both orders end at the button that leads
    // on.
    for (const bool isAdDue : {true, false}) {
        SCOPED_TRACE(isAdDue);
        driver.reset();
        driver.emplace(Driver::Options{.start = start});
        ASSERT_TRUE(Shows("cup0"));
        driver->Run(1);
        // Makes the current level the highest one reached, so that winning it counts as progress
        // and not as a replay.
        Progress().curMaxLevelIndex = Levels().CurLevelIndex();
        if (!isAdDue) DataManagerPool::Instance().GetModel<ADManager>()->data.culLevelNumHaveGS = 0;
        Deal({"1/1/1/1", "2/2/2/2", "3/3/3", "3"});
        CupCtrl::Instance().Tap(3);
        CupCtrl::Instance().Tap(2);
        ASSERT_TRUE(Shows(isAdDue ? "EvaluateUI/NewBtnNext" : "btnNext"));
        driver->Run(1);
        EXPECT_EQ(driver->IsShown("GameSettleUI"), !isAdDue);
        EXPECT_TRUE(driver->Tap("EvaluateUI/NewBtnNext"));
        EXPECT_TRUE(Shows("btnNext"));
    }
}

TEST_F(SettlementTest, AVideoMultipliesTheCoins) {
    const int coins = Coins(), price = Levels().CurPassLvCoin();
    Win();
    EXPECT_TRUE(driver->Tap("btnRatioCoinAD"));
    // Read after the tap, which settles the factor. The win has already paid the price once, so
    // the video adds only the rest: with a price of 10 and a factor of 3, the win gives 10 and the
    // video 20 more.
    const int factor = GameSettleUICtrl::Instance().pickedRatio;
    ASSERT_GT(factor, 1);
    WatchVideo();
    EXPECT_EQ(Coins(), coins + factor * price);
    EXPECT_TRUE(Shows("HomeMenuUI/btnStart"));
    // Calls the video's callback directly, as if its result were reported twice.
    GameSettleUICtrl::Instance().OnRatioVideo(true);
    EXPECT_EQ(Coins(), coins + factor * price) << "a second result of the video must not pay again";
}

TEST_F(SettlementTest, AVideoThatEndsAtHomeIsCountedThere) {
    Win();
    // Taken after the win, so the increase checked below comes from the video alone.
    const int coins = Coins();
    EXPECT_TRUE(driver->Tap("btnRatioCoinAD"));
    EXPECT_FALSE(driver->Tap("btnNext")) << "the button must not react while the video opens";
    driver->Run(1);
    WatchVideo();
    driver->Run(3);
    EXPECT_GT(Coins(), coins);
    EXPECT_EQ(driver->TextOf("HomeMenuUI/texCoinNum"), std::to_string(Coins()));
}

TEST_F(SettlementTest, QuittingAfterAWinPaysExactlyOnce) {
    const int coins = Coins(), price = Levels().CurPassLvCoin();
    CupCtrl::Instance().Tap(3);
    CupCtrl::Instance().Tap(2);
    // Waits for the booking and not for the screen, so the game is left while the celebration may
    // still be running. The rank is read after this point because the booking has already changed
    // it.
    ASSERT_TRUE(driver->RunUntil([] { return GameSettleUICtrl::Instance().Paid().coins > 0; }, 20));
    const int rank = RankControl::Instance().CurPlayerRank();
    ComeBack();
    EXPECT_EQ(Coins(), coins + price);
    EXPECT_EQ(Progress().curleveIndex, 13);
    EXPECT_EQ(RankControl::Instance().CurPlayerRank(), rank);
}

TEST_F(SettlementTest, AnOldLevelPaysNothing) {
    // Level 12 is now far behind the highest level, 24, which turns the win into a replay: no
    // coins, no offer to multiply them, no change of rank.
    Progress().curMaxLevelIndex = 24;
    const int coins = Coins(), rank = RankControl::Instance().CurPlayerRank();
    Win();
    EXPECT_EQ(Coins(), coins);
    EXPECT_FALSE(driver->IsShown("btnRatioCoinAD"));
    EXPECT_EQ(RankControl::Instance().CurPlayerRank(), rank);
    EXPECT_EQ(Progress().curMaxLevelIndex, 24);
}

TEST_F(SettlementTest, ExperiencedPlayersSeeAnAdBeforeTheCelebration) {
    Files::Write(device.path + "/platform.json", R"({"ads": true})");
    Progress().curMaxLevelIndex = 40;
    CupCtrl::Instance().Tap(3);
    CupCtrl::Instance().Tap(2);
    ASSERT_TRUE(Shows("HostInterstitial/btnClose"));
    driver->Run(1);
    EXPECT_FALSE(UIModule::GetUI<GameSettleUI>()) << "the settlement must wait until the ad is closed";
    driver->Tap("HostInterstitial/btnClose");
    EXPECT_TRUE(Shows("GameSettleUI/btnNext"));
    const std::string events = Files::Read(device.path + "/events.log").value_or("");
    EXPECT_NE(events.find("  game_complete "), std::string::npos);
}

TEST_F(SettlementTest, ASkippedLevelIsPassedButNotWon) {
    const int coins = Coins(), rank = RankControl::Instance().CurPlayerRank();
    // Tube 3 pours its top 3 into the one free place of tube 2, giving 3/4/3/3 and 4/3/4. Only
    // tube 3 has room then, and no other tube has a 4 on top.
    Deal({"1/2/1/2", "2/1/2/1", "3/4/3", "4/3/4/3"});
    CupCtrl::Instance().Tap(3);
    CupCtrl::Instance().Tap(2);  // after this pour the board is stuck
    Levels().SkipLevel();
    ASSERT_TRUE(Shows("btnNext"));
    // Leaves time for a late screen to open. The last entry of the list is the one in front, so it
    // must still be the settlement.
    driver->Run(3);
    EXPECT_EQ(UIModule::UIList().back(), UIModule::GetUI<GameSettleUI>())
        << "the screen for a lost level must not open";
    EXPECT_EQ(Progress().curMaxLevelIndex, 13);
    EXPECT_EQ(Coins(), coins);
    EXPECT_EQ(RankControl::Instance().CurPlayerRank(), rank);
    EXPECT_EQ(driver->TextOf("GameSettleUI/texTitle"), LangModule::Get("GameSettle_Skipped"));
}

TEST_F(SettlementTest, CoinsThatStillFlyCountForARevival) {
    CupSkinControl& tubes = CupSkinControl::Instance();
    for (const NewSkinConfig* tube : tubes.CoinSkins()) tubes.AddUnlockSkinId(tube->id);  // no video on their page
    // One coin short of the price, so the offer first appears with the button for players who
    // cannot pay.
    Progress().coinNum = Setting().reliveStepCoinNum - 1;
    Levels().GameRelive();
    ASSERT_TRUE(Shows("btnReliveNoCoin"));
    driver->Run(.5);
    driver->Tap("btnReliveNoCoin");
    ASSERT_TRUE(Shows("btnAddIconAD"));
    driver->Tap("btnAddIconAD");
    ASSERT_TRUE(Shows("HostVideo/btnCollect"));
    driver->Tap("HostVideo/btnCollect");
    ASSERT_TRUE(driver->RunUntil([&] { return !driver->IsShown("HostVideo"); }));
    // A single frame after the video closes, the coins are still in flight. Going back now must
    // already find the revival affordable.
    driver->RunFrames(1);
    EXPECT_TRUE(driver->IsShown("objFlyCoins "));
    driver->Tap("NewSkinUI/btnBack");
    driver->Run(1);
    EXPECT_FALSE(driver->IsShown("NewSkinUI"));
    EXPECT_TRUE(driver->IsShown("btnRelive"));
}

TEST_F(SettlementTest, ALevelWithoutPoursIsRevivedOrLost) {
    const SettingConfig& setting = Setting();
    // Takes the last pour away and asks for the revival directly, without playing the board down.
    // Each use below starts from the same offer.
    const auto useUp = [&] {
        Levels().curStep = 0;
        Levels().GameRelive();
        EXPECT_TRUE(MainFunUICtrl::Instance().IsFullMask()) << "input must be blocked until the offer is shown";
        ASSERT_TRUE(Shows("GameReliveUI/btnExit"));
        driver->Run(.5);
    };
    // Exactly the price of one revival: the first is paid with coins and leaves 0, so the second
    // has to be offered for a video.
    Progress().coinNum = setting.reliveStepCoinNum;
    useUp();
    EXPECT_TRUE(driver->Tap("btnRelive"));
    EXPECT_EQ(Levels().curStep, setting.reliveAddStep);
    EXPECT_EQ(Coins(), 0);

    useUp();
    EXPECT_FALSE(driver->IsShown("btnRelive"));
    EXPECT_TRUE(driver->IsShown("btnReliveNoCoin"));
    EXPECT_TRUE(driver->Tap("btnReliveAD"));
    WatchVideo();
    EXPECT_EQ(Levels().curStep, setting.reliveAddStep);
    EXPECT_FALSE(driver->IsShown("GameReliveUI"));
    // A value chosen by the test, so that pours added by the repeated callback would show.
    Levels().curStep = 3;
    SecondChance::Instance().OnVideo(true);
    EXPECT_EQ(Levels().curStep, 3) << "a second result of the video must not add pours again";

    useUp();
    EXPECT_TRUE(driver->Tap("GameReliveUI/btnExit"));
    ASSERT_TRUE(Shows("GameFailUI/btnRestart"));
    driver->Run(.5);
    EXPECT_TRUE(driver->Tap("GameFailUI/btnRestart"));
    driver->Run(2);
    EXPECT_FALSE(driver->IsShown("GameFailUI"));
    EXPECT_TRUE(driver->IsShown("cup0"));
    EXPECT_EQ(Levels().CurLevelIndex(), 12);
    // Restarting deals level 12 with its full budget, not with the few pours a revival adds.
    EXPECT_EQ(Levels().curStep, Levels().curLevelConfig.StepBudget());
    EXPECT_FALSE(Progress().isOncePassLv);
}

TEST_F(SettlementTest, TheBackKeyClosesScreensThatAnyTapCloses) {
    for (const std::string_view screen : {"ContinueGameUI", "FirstPassLevelUI"}) {
        UIModule::Open(screen);
        driver->Run(.5);
        // The escape character stands for the back key.
        driver->Press('\x1b');
        driver->Run(.5);
        EXPECT_FALSE(driver->IsShown(screen)) << screen;
    }
}

TEST_F(SettlementTest, AStuckBoardCanBeRestarted) {
    UIModule::Open("GameEndPopUI");
    driver->Run(1);
    // The pause begins with the first pop-up and has to last through the confirmation until the
    // player continues.
    EXPECT_TRUE(GameFrameEntry::IsPauseGame());
    EXPECT_TRUE(driver->Tap("GameEndPopUI/btnRestart"));
    driver->Run(1);
    EXPECT_TRUE(driver->Tap("GameRestartUI/btnRestart"));
    ASSERT_TRUE(Shows("GameContinueUI/btnContinue"));
    driver->Run(1);
    EXPECT_FALSE(driver->IsShown("GameEndPopUI"));
    EXPECT_TRUE(driver->Tap("GameContinueUI/btnContinue"));
    driver->Run(.5);
    EXPECT_FALSE(GameFrameEntry::IsPauseGame());
    // One tap only picks the tube up. A selected tube proves that the board takes input again
    // after the pause.
    CupCtrl::Instance().Tap(3);
    EXPECT_TRUE(CupCtrl::Instance().CurSelectCupItem());
}

}  // namespace
}  // namespace watersort

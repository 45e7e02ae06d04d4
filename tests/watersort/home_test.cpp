/*
 * Plays the home menu with taps, drags and the back key, and checks both what the screens show and
 * what the records hold. HomeTest runs its games one after the other on a single device folder, so
 * each start reads what the one before has saved. The first start leads into a level, and
 * LeaveLevel leads home from there. Progress is often changed while the level is still open, so
 * that home meets the new values when it opens. The last test uses the fixture Visits instead.
 */
#include "engine/platform/temporary_folder.h"
#include "engine/platform/window.h"
#include "engine/ui/canvas.h"
#include "framework/data/data_manager_pool.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pools/object_pool_manager.h"
#include "framework/screens/ui_module.h"
#include "sdk/bridge/operations.h"
#include "tests/watersort/game.h"
#include "tests/watersort/visits.h"
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/extras/drops/endgame_level_control.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/extras/trophies/trophy_chall_ui.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/level/speed/three_ratio_ui_control.h"
#include "watersort/player/events/gift_get_type.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/player/skins/com_effect_skin_control.h"
#include "watersort/player/skins/cup_skin_control.h"
#include "watersort/player/skins/head_skin_control.h"
#include "watersort/player/skins/new_skin_ui_control.h"

#include <gmock/gmock.h>

#include <array>
#include <filesystem>
#include <fstream>
#include <optional>

namespace watersort {
namespace {

using testing::ElementsAre;
using Skins = Visits;

/// A pop-up that has only the template of a real one. The number makes a class of its own for each screen.
template <int screen>
class AnyPopUp : public BaseUI {
public:
    AnyPopUp() : BaseUI(EUINode::UIPopup) {}
};

// Level 0 lets the game start as it does for players, so the saved files decide whether a level or
// home opens first. HomeTest::Start relies on this when it waits for a certain screen.
void OpenWithPopUps() {
    OpenGame(0);
    Screens::Register<AnyPopUp<0>>("MainMenu/RaceStartUI");
    Screens::Register<AnyPopUp<1>>("MainMenu/EndLessUnlockPopUI");
}

/// Starts the game several times with the same files.
class HomeTest : public testing::Test {
protected:
    HomeTest() { Start("MainFunUI"); }  // the first start leads into the first level
    static void LeaveLevel(bool isWon = false) { LevelControl::Instance().ExitModel(LevelExit::Home, isWon); }

    // Ends the running game and starts another on the same files. `firstScreen` must be the one
    // that the saved progress leads to, or the wait fails. A failed ASSERT returns from here only,
    // and the calling test goes on.
    void Start(std::string_view firstScreen) {
        driver.reset();
        driver.emplace(Driver::Options{.start = OpenWithPopUps, .dataFolder = device.path});
        ASSERT_TRUE(driver->RunUntil([&] { return driver->IsShown(firstScreen) && !driver->IsShown("LoadingUI"); }));
        driver->Run(.5);
        DismissGreeting(*driver);  // events may be announced at this level
    }
    static LevelData& Progress() { return LevelControl::Instance().Data(); }
    // Dereferences what GetUI finds, so it may be called only after the screen has opened.
    static HomeMenuUI& Home() { return *UIModule::GetUI<HomeMenuUI>(); }
    /// Returns the middle of the play button, as a share of the window.
    static Vec2 PlaceToPlay() {
        const Button& play = *Home().Get<Button>("btnStart").Get();
        // TapAt takes shares of the window too, so a test can remember this place and tap it after
        // another page or window has come over the button.
        return Canvas::ToScreen(play.object, play.transform.Rect().Center()) / Window::Instance().Size();
    }
    /// Returns the height of a level's flower above the lower edge of the path, or std::nullopt if no row shows it.
    static std::optional<float> HeightOf(int level) {
        const HomeLevelItem* item = Home().path.ItemOf(level);
        if (!item) return std::nullopt;
        // The anchored position counts from the parent's upper edge and is negative below it.
        // Adding the parent's height gives the distance from the lower edge.
        return item->RectTrans()->Parent()->transform.Height() + item->RectTrans()->transform.AnchoredPosition().y;
    }

    // Members are destroyed in reverse order, so the folder outlasts the game that uses it.
    const TemporaryFolder device;
    std::optional<Driver> driver;
};

TEST_F(HomeTest, SettingsSkinsAndCoinsAreSaved) {
    EXPECT_EQ(Progress().curleveIndex, 1);
    Progress().coinNum = 5000;
    // The game is left at home, so the next start opens HomeMenuUI and not the level.
    LeaveLevel();
    Start("HomeMenuUI");
    EXPECT_EQ(driver->TextOf("texCoinNum"), "5000");

    // A desktop doesn't vibrate and gets no switch for it, so the test answers the operation
    // itself. This is repeated after the restart below, before the settings open again.
    const auto addVibration = [] { ISDK::Current().Answer(SDKToolOperations::VibrateStatic, [](int64_t, int) {}); };
    addVibration();
    ASSERT_TRUE(driver->Tap("btnSetting"));
    driver->Run(.5);
    EXPECT_TRUE(driver->Tap("btnSoundSwift"));
    EXPECT_TRUE(driver->Tap("btnVibraSwift"));
    driver->Run(.2);
    EXPECT_TRUE(driver->IsShown("imgSoundOff"));
    // One tap on each switch has opposite results: the sound was on and goes off, while the
    // vibration was off and goes on.
    EXPECT_FALSE(driver->IsShown("imgVibraOff"));
    driver->Press('\x1b');
    driver->Run(.3);
    EXPECT_FALSE(driver->IsShown("SettingUI")) << "the back key must close the front window";

    ASSERT_TRUE(driver->Tap("btnSkin"));
    driver->Run(.6);
    ASSERT_TRUE(driver->Tap("btnRandomUnlock"));
    driver->Run(.5);
    EXPECT_TRUE(driver->Tap("UnlockUI/btnGet"));
    const int tube = CupSkinControl::Instance().CurUseSkinId();
    EXPECT_NE(tube, 201) << "a new skin must be used immediately";
    // A random tube costs 800, and 5000 - 800 is 4200.
    EXPECT_EQ(Progress().coinNum, 4200);
    driver->Run(.3);
    EXPECT_EQ(driver->TextOf("HomeMenuUI/texCoinNum"), "4200");
    driver->Press('\x1b');
    driver->Run(.5);
    EXPECT_EQ(Home().pages.CurPage(), PageType::HomePage);

    Start("HomeMenuUI");
    EXPECT_EQ(CupSkinControl::Instance().CurUseSkinId(), tube);
    EXPECT_EQ(Progress().coinNum, 4200);
    addVibration();
    ASSERT_TRUE(driver->Tap("btnSetting"));
    driver->Run(.5);
    EXPECT_TRUE(driver->IsShown("imgSoundOff"));
    EXPECT_FALSE(driver->IsShown("imgVibraOff"));
}

TEST_F(HomeTest, ALevelStandsStillBehindItsSettings) {
    CurProcessData& features = ProcessControl::Instance().curProcessData;
    features.isOpenThreeRatioInSet = features.isOpenThreeRatioCtrl = features.openQuickPassLv = true;
    features.isAddMusicCtrl = true;
    Progress().isAlreadyUnlockPassLv = true;
    ASSERT_TRUE(driver->Tap("btnSetting"));
    driver->Run(.5);
    // This is the time inside the game. It must stand still while the settings lie over the level,
    // run during the demonstration, stop when that is closed, and run again at home.
    const double time = Frame::Current().time;
    EXPECT_FALSE(driver->IsShown("btnVibraSwift")) << "a desktop doesn't vibrate";
    EXPECT_EQ(driver->TextOf("texRatio"), "X1");
    const Object& knob = driver->Find("ThreeRatioSlider")->Child(1);  // its outer half lies beside the track
    const Vec2 held = Canvas::ToScreen(knob, {knob.transform.Rect().min.x * .6f, 0}) / Window::Instance().Size();
    // The drag covers .3 of the window's width, which takes the knob from X1 past X2 to X3.
    driver->DragAt(std::array{held, held + Vec2(.3f, 0)});
    EXPECT_EQ(driver->TextOf("texRatio"), "X3");
    EXPECT_EQ(ThreeRatioUIControl::Instance().CurRatio(), 3);
    EXPECT_EQ(Frame::Current().time, time);
    driver->Tap("btnSoundSwift");
    EXPECT_FALSE(driver->IsShown("imgMusicOff")) << "the switch for sounds must not change the music";
    driver->Tap("btnMusicSwift");
    // This is the second tap on the sound, which turns it on again. The music must stay off, so
    // neither switch may carry the other along.
    driver->Tap("btnSoundSwift");
    EXPECT_TRUE(driver->IsShown("imgMusicOff"));
    EXPECT_FALSE(driver->IsShown("imgSoundOff"));

    ASSERT_TRUE(driver->Tap("btnQuickPassLvIntro"));
    driver->Run(1);
    EXPECT_GT(Frame::Current().time, time) << "a demonstration plays";
    ASSERT_TRUE(driver->Tap("QuickPassPopUI/btnExit"));
    driver->Run(.2);
    // Time is read only after the demonstration has had .2 seconds to close; from then on it must
    // not move.
    const double demonstrated = Frame::Current().time;
    driver->Run(.2);
    EXPECT_EQ(Frame::Current().time, demonstrated);
    ASSERT_TRUE(driver->Tap("btnExitGame"));
    EXPECT_TRUE(driver->RunUntil([&] { return driver->IsShown("btnStart"); }));
    driver->Run(.2);
    // Leaving from the settings must also end the standstill, or home would open without moving.
    EXPECT_GT(Frame::Current().time, demonstrated);
}

TEST_F(HomeTest, SwipesTurnThePages) {
    LeaveLevel();
    Start("HomeMenuUI");
    // Each swipe begins on an object of the page that is open at that moment. To the left the path
    // gives way to the ranks, and to the right the ranks lead back to the path and the path to the
    // skins. The fourth swipe goes left again but stays on the skins, because their inner pages
    // take it.
    const std::vector<std::pair<std::string, double>> swipes = {{"objLevelItems", -250},
                                                                {"AchievementUI/TaskContent", 500},
                                                                {"objLevelItems", 250},
                                                                {"CupSkinScrollView", -500}};
    std::vector<PageType> seen;
    for (const auto& [where, way] : swipes) {
        EXPECT_TRUE(driver->Drag(where, way, 0, .2));
        driver->Run(.5);
        seen.push_back(Home().pages.CurPage());
    }
    EXPECT_THAT(seen, ElementsAre(PageType::RankPage, PageType::HomePage, PageType::SkinPage, PageType::SkinPage));
    EXPECT_EQ(NewSkinUIControl::Instance().curShowSkinType, SkinUIPageType::ComEffSkinPage)
        << "swiping on the last page must turn the pages inside it";
}

TEST_F(HomeTest, WithoutTasksAndSeasonsTheRanksHaveTheirOwnPage) {
    auto& features = ProcessControl::Instance().curProcessData;
    // In SwipesTurnThePages the same swipe leads to AchievementUI. With both switches off, the
    // ranks must take its place.
    features.isOpenArchieve = features.isOpenOnTimelevel = 0;
    LeaveLevel();
    // GetUI is asked first, because Home() dereferences its result and the screen is missing until
    // it opens.
    ASSERT_TRUE(driver->RunUntil([] { return UIModule::GetUI<HomeMenuUI>() && Home().IsReady(); }));
    DismissGreeting(*driver);
    EXPECT_TRUE(driver->Drag("objLevelItems", -250, 0, .2));
    driver->Run(.5);
    EXPECT_TRUE(driver->IsShown("RankList_insertUI"));
    EXPECT_FALSE(driver->IsShown("AchievementUI"));
}

TEST_F(HomeTest, AMessageSaysThatNoTubeIsLeftToBuy) {
    LeaveLevel();
    driver->Run(1);
    CupSkinControl& tubes = CupSkinControl::Instance();
    // With every tube for coins unlocked, the random purchase has nothing to draw from, so its
    // button must give way to the message.
    for (const NewSkinConfig* skin : tubes.CoinSkins()) tubes.AddUnlockSkinId(skin->id);
    driver->Tap("btnSkin");
    driver->Run(.6);
    EXPECT_FALSE(driver->IsShown("btnRandomUnlock"));
    EXPECT_EQ(driver->TextOf("texTip"), "Tubes: nothing left to buy.\nTasks and events bring more.");
}

TEST_F(HomeTest, TheCoinButtonOpensTheTubesForSale) {
    NewSkinUIControl::Instance().curShowSkinType = SkinUIPageType::BgSkinPage;  // the page that was open last
    LeaveLevel();
    driver->Run(1);
    ASSERT_TRUE(driver->Tap("btnAddCoin"));
    driver->Run(1);
    EXPECT_TRUE(driver->IsShown("CupSkinScrollView"));
}

TEST_F(HomeTest, ATapOnASkinWearsItOrTellsHowToWinIt) {
    LeaveLevel();
    Start("HomeMenuUI");
    CupSkinControl& tubes = CupSkinControl::Instance();
    const int second = tubes.ShownSkins()[1]->id;
    tubes.AddUnlockSkinId(second);
    ASSERT_TRUE(driver->Tap("btnSkin"));
    driver->Run(1);
    // The second of the shown skins is expected at this place, so the tap depends on their order
    // and on the layout of the list.
    driver->TapAt(.5, .7);
    EXPECT_EQ(tubes.CurUseSkinId(), second);
    ASSERT_TRUE(driver->Drag("CupSkinScrollView", 0, 900));
    driver->Run(1);
    // After the long drag a skin that is still locked lies here. The tap must explain how to win
    // it.
    driver->TapAt(.5, .36);
    EXPECT_TRUE(driver->IsShown("TaskDescText"));
    // Going home and back to the skins must clear the explanation.
    for (const std::string_view page : {"btnHome", "btnSkin"}) {
        ASSERT_TRUE(driver->Tap(page));
        driver->Run(1);
    }
    EXPECT_FALSE(driver->IsShown("TaskDescText"));
}

TEST_F(HomeTest, WithCountryFlagsNoHeadCanBeChosen) {
    CountryFlags::Instance().isUseCountryFlg = true;
    CountryFlags::Instance().playerCountryFlag = "country_jp";
    // The flag takes the place of the chosen head, so there is nothing to choose on the page of
    // heads and frames.
    EXPECT_EQ(HeadSkinControl::Instance().CurSkinName(), "country_jp");
    LeaveLevel();
    driver->Run(1);
    driver->Tap("btnSkin");
    driver->Run(1);
    // This label shows that the page of the skins did open, so the missing label below means
    // something.
    EXPECT_TRUE(driver->IsShown("btnBgSkinLable"));
    EXPECT_FALSE(driver->IsShown("btnFrameLable"));
}

TEST_F(HomeTest, ADoubleTapBuysOneSkin) {
    // 1600 coins would pay for two skins at 800 each. A purse that holds too little for the second
    // can't be the reason why only one is bought.
    Progress().coinNum = 1600;
    LeaveLevel();
    driver->Run(1);
    driver->Tap("btnSkin");
    driver->Run(.6);
    driver->Tap("btnRandomUnlock");
    // No frame is run between the taps by the test itself, so the second comes before the purchase
    // has had time to show.
    driver->Tap("btnRandomUnlock");
    EXPECT_EQ(Progress().coinNum, 800);
}

TEST_F(HomeTest, AClockThatIsSetBackDoesNotDelayTheVideo) {
    constexpr int pause = 60, day = 86'400'000;
    NewSkinUIControl& skins = NewSkinUIControl::Instance();
    skins.AddTimeCount(pause);
    // A last exit that lies a day ahead is what the game finds after the clock was set back by a
    // day. The wait must stay at 60 seconds and not grow by that day.
    DataManagerPool::Of<NewSkinUIManager>().data.lastExitTimeSpan += day;
    EXPECT_EQ(skins.CurTimeCount(), pause);
    driver->Run(pause);
    EXPECT_LE(skins.CurTimeCount(), 1);
}

TEST_F(HomeTest, MillionsOfCoinsAreShownExactly) {
    // Above 2^24 = 16,777,216 a float can't hold every whole number: 20,000,001 would become
    // 20,000,000. The sum therefore shows whether the count passes through a float on its way to
    // the screen.
    Progress().coinNum = 20'000'000;
    LeaveLevel();
    driver->Run(1);
    Purse::AddCoin(1);
    Home().RefreshCoinShow(nullptr);
    driver->Run(1);
    EXPECT_EQ(driver->TextOf("HomeMenuUI/texCoinNum"), "20000001");
}

TEST_F(HomeTest, TheBackKeyClosesASeparateSkinScreen) {
    constexpr bool hasOwnBackground = true;
    UIModule::Open("NewSkinUI", Args(nullptr, nullptr, hasOwnBackground));
    driver->Run(.5);
    EXPECT_TRUE(driver->IsShown("NewSkinUI/btnBack"));
    driver->Press('\x1b');
    driver->Run(.3);
    EXPECT_FALSE(driver->IsShown("NewSkinUI"));
    // The skins were opened over the level without home, so closing them must uncover the level
    // again.
    EXPECT_TRUE(driver->IsShown("MainFunUI"));
}

TEST_F(HomeTest, PopUpsOfASeparateSkinScreenLieInFront) {
    Progress().coinNum = 600;
    constexpr bool hasOwnBackground = true;
    UIModule::Open("NewSkinUI", Args(nullptr, nullptr, hasOwnBackground));
    driver->Run(.5);
    driver->Tap("btnComEffectSkinLable");
    driver->Run(1);
    for (const auto& [button, answer] :
         {std::pair{"btnPreView", "ComEffPreViewPopUI/btnExit"}, std::pair{"btnRandomUnlock", "UnlockUI/btnGet"}}) {
        EXPECT_TRUE(driver->Tap(button));
        driver->Run(1);
        // Tap fails on a button that something else covers, so a pop-up that opened behind the
        // skin screen would be noticed here.
        EXPECT_TRUE(driver->Tap(answer));
        driver->Run(.5);
    }
}

TEST_F(HomeTest, TheBackKeyAsksWhetherToLeaveIfNothingLiesInFront) {
    LeaveLevel();
    Start("HomeMenuUI");
    for (const std::string_view page : {"btnSkin", "btnHome"}) {  // the page of the skins stays open beside the path
        EXPECT_TRUE(driver->Tap(page));
        driver->Run(.5);
    }
    driver->Press('\x1b');
    driver->Run(.3);
    EXPECT_TRUE(driver->IsShown("HostExitDialog"));
}

TEST_F(HomeTest, DamagedSavesAreLoggedByName) {
    LeaveLevel();
    // The game must be gone before its files are damaged, or it could save good ones over them.
    driver.reset();
    for (const std::string_view manager : {"LevelManager", "CupSkinManager"})
        for (const std::string_view ending : {".txt", ".txt.copy"})
            std::ofstream(fmt::format("{}/LocalFile/Murvale/{}{}", device.path, manager, ending)) << "broken";
    Start("MainFunUI");
    EXPECT_GT(driver->log.Count("LevelManager", Severity::Warning), 0);
    EXPECT_GT(driver->log.Count("CupSkinManager", Severity::Warning), 0);
    EXPECT_EQ(Progress().curleveIndex, 1);
}

TEST_F(HomeTest, ThePathFollowsTheFingerOverThousandsOfLevels) {
    Progress().curleveIndex = Progress().curMaxLevelIndex = 5000;
    // The guides of three side modes are ended beforehand, so that none of them can get in the way
    // of the drags.
    EndgameLevelControl::Instance().EndGuide();
    StickLevelControl::Instance().EndGuide();
    TrophyLevelCtrl::Instance().EndGuide();
    LeaveLevel();
    Start("HomeMenuUI");
    // This is the height at which home places the current level when it opens. After the jump with
    // btnGoto, the resizing and the restart, the level must stand at this height again.
    const float before = *HeightOf(5000);
    driver->Drag("objLevelItems", 0, 300, .5);
    EXPECT_NEAR(*HeightOf(5000) - before, 300, 40)
        << "the list must follow the finger, except for the short way before a drag starts";

    // Sixty quick pulls downwards go far beyond what the few remaining levels need, so the list
    // must stop by itself at its end.
    for (int i = 0; i < 60; ++i) driver->Drag("objLevelItems", 0, -900, .05);
    driver->Run(3);
    const float height = Home().Get("levelItemContent")->transform.Height();
    // An empty result means that no row shows the level, and it must not be dereferenced, so this
    // check comes first.
    ASSERT_TRUE(HeightOf(5006));
    EXPECT_NEAR(*HeightOf(5006), height, 2) << "the path must end a few levels after the current one";
    ASSERT_TRUE(driver->Tap("btnGoto"));
    driver->Run(3);
    ASSERT_TRUE(HeightOf(5000));
    EXPECT_NEAR(*HeightOf(5000), before, 2);
    driver->Resize(960, 540);
    driver->Run(1);
    ASSERT_TRUE(HeightOf(5000));
    EXPECT_NEAR(*HeightOf(5000), before, 2);

    // The chosen level now differs from the highest one, which is still 5000. The list must open
    // at the chosen one.
    Progress().curleveIndex = 4000;
    Start("HomeMenuUI");
    ASSERT_TRUE(HeightOf(4000)) << "the list must open at the chosen level";
    EXPECT_NEAR(*HeightOf(4000), before, 2);

    const Vec2 play = PlaceToPlay();
    // Heights in the window count upwards, so subtracting .06 gives a place below the middle of
    // the button.
    driver->TapAt(play.x, play.y - .06f);
    EXPECT_EQ(HomeMenuUICtrl::Instance().curSelectLevelIndex, 4000) << "a tap just below the button must count";
}

TEST_F(HomeTest, AfterAWonLevelTheWaterRisesToTheNext) {
    Progress().curleveIndex = Progress().curMaxLevelIndex = 7;
    // The highest level stays at 7 while the current one is 8: this is the state after level 7 was
    // won and before home has shown the step.
    Progress().curleveIndex = 8;
    Progress().oncePassLvs = {7};
    Progress().coinNum = 130;
    // The purse already holds 130, but home must begin at 100 and then add the 30 coins that were
    // won.
    HomeMenuUICtrl::Instance().wonCoins = {.before = 100, .from = Vec3(0)};
    LeaveLevel(true);
    ASSERT_TRUE(driver->RunUntil([] { return UIModule::GetUI<HomeMenuUI>() && Home().IsReady(); }));
    EXPECT_EQ(driver->TextOf("texCoinNum"), "100");
    EXPECT_EQ(HomeMenuUICtrl::Instance().shownMaxLevel, 7);
    EXPECT_EQ(Progress().curMaxLevelIndex, 8) << "the progress must be saved before it is shown";
    // Three seconds cover the rising water, the flag and the coins; the checks below look at the
    // state after them.
    driver->Run(3);
    EXPECT_EQ(HomeMenuUICtrl::Instance().shownMaxLevel, 8);
    EXPECT_FALSE(driver->IsShown("objOnceEffect")) << "the animation of the flag must be over";
    EXPECT_EQ(driver->TextOf("texCoinNum"), "130") << "the coins must have been added";

    ASSERT_TRUE(driver->Tap("btnStart"));
    driver->Run(1);
    EXPECT_FALSE(driver->IsShown("HomeMenuUI"));
    EXPECT_TRUE(driver->IsShown("cup0"));
    EXPECT_EQ(Progress().curleveIndex, 8);
}

TEST_F(HomeTest, TheSecondLayoutHasPipesFromLevelToLevel) {
    Progress().curleveIndex = Progress().curMaxLevelIndex = 7;
    driver->RunFrames(2);
    driver.reset();
    const auto buildScene = [] {
        // The switch must be on before the scene is built, because this is when the layout is
        // chosen. The path of MainFunUI below confirms the choice.
        AdjustToolMono::Instance().isOpenIOS_CSK = true;
        BuildMainScene();
    };
    driver.emplace(Driver::Options{.start = [&] { OpenGame(7, buildScene); }, .dataFolder = device.path});
    ASSERT_TRUE(driver->RunUntil([&] { return driver->IsShown("cup0"); }));
    EXPECT_EQ(UIModule::GetUI("MainFunUI")->UIPath(), "MainMenu_IOS/MainFunUI");
    Progress().curleveIndex = 8;
    LeaveLevel(true);
    ASSERT_TRUE(driver->RunUntil([] { return UIModule::GetUI<HomeMenuUI>() && Home().IsReady(); }));
    // Levels divisible by 4 have their own image for the pipe, so level 8 uses imgLineFill04 and
    // level 7 imgLineFill03. A fill of 1 is a full pipe.
    const auto pipeTo = [](int level) {
        return Home().path.ItemOf(level)->Get<Image>(level % 4 == 0 ? "imgLineFill04" : "imgLineFill03")->Fill();
    };
    // Right after home opens, the pipe to the new level is still filling, while the one before it
    // is already full.
    EXPECT_LT(pipeTo(8), 1);
    EXPECT_EQ(pipeTo(7), 1);
    driver->Run(3);
    EXPECT_EQ(pipeTo(8), 1);
    EXPECT_EQ(HomeMenuUICtrl::Instance().shownMaxLevel, 8);
    // The path winds around the middle, where x is 0: level 8 stands on the right and level 6 on
    // the left.
    EXPECT_GT(Home().path.ItemOf(8)->GetItemPosX(), 0);
    EXPECT_LT(Home().path.ItemOf(6)->GetItemPosX(), 0);
    DismissGreeting(*driver);
    // Each pull moves the finger up by .6 of the window's height. Four of them go past the
    // beginning of so short a path.
    for (int pull = 0; pull < 4; ++pull) driver->DragAt(std::array{Vec2(.5f, .3f), Vec2(.5f, .9f)});
    driver->Run(1);
    EXPECT_TRUE(Home().path.ItemOf(1)) << "pulling further must not hide the start of the path";
    ASSERT_TRUE(driver->Tap("btnRank"));
    driver->Run(1);
    EXPECT_EQ(Home().pages.CurPage(), PageType::RankPage);
    EXPECT_EQ(Home().Get<Image>("imgSelectRankBg")->Alpha(), 1);
    EXPECT_EQ(driver->log.Count("", Severity::Error), 0);
}

TEST_F(HomeTest, TheCalendarLeadsToTheTrophiesThatWereWon) {
    // The mode must be unlocked for its button to be offered, and its guide must be over for the
    // tap to reach it.
    TrophyLevelCtrl::Instance().Unlock();
    TrophyLevelCtrl::Instance().EndGuide();
    LeaveLevel();
    ASSERT_TRUE(driver->RunUntil([] { return UIModule::GetUI<HomeMenuUI>() && Home().IsReady(); }));
    DismissGreeting(*driver);
    ASSERT_TRUE(driver->Tap("btnNThropyChallModel"));
    driver->Run(.5);
    // The screen is queued while the calendar is open. The way to the trophies closes the calendar
    // but ends on the page of the ranks, so the queue must not take this for a return to the path.
    HomePopUps::Instance().AddInPopUI({2, "SettingUI"});
    ASSERT_TRUE(driver->Tap("TrophyChallUI/btnTrophy"));
    driver->Run(1.5);
    EXPECT_FALSE(driver->IsShown("SettingUI")) << "the screen must wait until the player is back at the path";
    EXPECT_EQ(Home().pages.CurPage(), PageType::RankPage);
    EXPECT_EQ(driver->TextOf("TitleText_C"), "Collection");
}

TEST_F(HomeTest, RowsStayUntilTheirScreenIsGoneAndAreReused) {
    // Returns how many copies of the calendar's day the pool holds and how often they are in use.
    // A copy that was given back adds nothing to the second number but still counts in the first.
    const auto rows = [] {
        int copies = 0, used = 0;
        const auto& pools = GameFrameEntry::GetModule<ObjectPoolManager>();
        for (const auto& copy : pools.GetObjectPool("NormalPool")->GetAllObjectInfos())
            if (copy.Name.ends_with("CalendarDayItem")) ++copies, used += copy.SpawnCount;
        return std::pair(copies, used);
    };
    std::pair<int, int> open;
    for (int visit = 0; visit < 2; ++visit) {
        UIModule::Show<TrophyChallUI>();
        driver->Run(2);
        // Only the first visit sets the measure. The second must match it, which fails if new
        // copies are made instead of reusing the old.
        if (visit == 0) open = rows();
        // Even the shortest month has 28 days, so more than 27 rows must be in use.
        EXPECT_GT(open.second, 27);
        EXPECT_EQ(rows(), open);
        UIModule::Close<TrophyChallUI>();
        driver->RunFrames(2);
        EXPECT_EQ(rows(), open) << "the rows must stay while the window closes";
        driver->Run(1);
        // Once the window is gone, the copies stay in the pool but none may be in use any more.
        EXPECT_EQ(rows(), std::pair(open.first, 0));
    }
}

TEST_F(HomeTest, TheTitleScreenLeadsHome) {
    // The level is closed first, so that neither it nor another screen lies over the title.
    UIModule::CloseAll();
    UIModule::Open("HomeUI", Args(false));
    ASSERT_TRUE(driver->RunUntil([&] { return driver->IsShown("HomeUI"); }));
    EXPECT_FALSE(driver->Tap("HomeUI/btnStart")) << "the button must not react if the screen was opened with false";
    UIModule::CloseForName("HomeUI");
    driver->RunFrames(2);
    UIModule::Open("HomeUI", Args(true));
    ASSERT_TRUE(driver->RunUntil([&] { return driver->IsShown("HomeUI"); }));
    ASSERT_TRUE(driver->Tap("HomeUI/btnSetting"));
    driver->Run(.5);
    // No level is open behind these settings, so there is none to leave.
    EXPECT_FALSE(driver->IsShown("btnExitGame"));
    ASSERT_TRUE(driver->Tap("btnContinue"));
    driver->Run(.5);
    ASSERT_TRUE(driver->Tap("HomeUI/btnStart"));
    EXPECT_TRUE(driver->RunUntil([&] { return driver->IsShown("HomeMenuUI") && !driver->IsShown("HomeUI"); }));
}

TEST_F(HomeTest, ATapOnPlayStartsNoLevelWhileTheSettingsOpen) {
    LeaveLevel();
    DismissGreeting(*driver);
    // The place is taken before the settings open, and the tap follows them without a frame in
    // between.
    const Vec2 play = PlaceToPlay();
    ASSERT_TRUE(driver->Tap("btnSetting"));
    driver->TapAt(play.x, play.y);  // nothing covers the button yet
    driver->Run(2);
    EXPECT_TRUE(driver->IsShown("SettingUI"));
    // MainFunUI belongs to an open level, so finding it here would mean that the tap had started
    // one.
    EXPECT_FALSE(UIModule::GetUI("MainFunUI"));
}

TEST_F(HomeTest, ATapMeantForPlayBuysNoSkin) {
    LeaveLevel();
    DismissGreeting(*driver);
    Progress().coinNum = 5000;
    const Vec2 play = PlaceToPlay();
    // Both buttons turn to the page of the skins. The tap follows .1 seconds later, while the page
    // is still arriving, and falls where the play button was. With 5000 coins a purchase would
    // succeed, so an unchanged purse shows that the tap was ignored.
    for (const char* way : {"btnSkin", "btnAddCoin"}) {
        ASSERT_TRUE(driver->Tap(way));
        driver->Run(.1);
        driver->TapAt(play.x, play.y);
        driver->Run(1);
        EXPECT_EQ(Progress().coinNum, 5000) << way;
        ASSERT_TRUE(driver->Tap("btnHome"));
        driver->Run(1);
    }
}

TEST_F(HomeTest, PopUpsOpenOneAfterTheOther) {
    Progress().curleveIndex = 3;
    HomePopUps& popUps = HomePopUps::Instance();
    // Both entries open the same screen but have different names, so they count as two. Adding
    // `first` a second time must not show it again.
    constexpr PopUIType first{1, "first", "FirstPassLevelUI"}, last{3, "last", "FirstPassLevelUI"};
    popUps.AddInPopUI(last);
    popUps.AddInPopUI({2, "SettingUI"});
    popUps.AddInPopUI(first);
    popUps.AddInPopUI({0, "a screen that this build lacks"});
    popUps.AddInPopUI(first);
    // The gift has the highest number and is added last, yet it comes up first because of the
    // final `true`. The others follow by their numbers 1, 2 and 3, not in the order in which they
    // were added.
    popUps.AddInPopUI({4, "gift", "GiftGetUI", [] { return Args(GiftGetType::GiftLevel); }, true});
    driver->Run(.5);
    EXPECT_FALSE(popUps.IsShowing()) << "the screens must wait until home is open";

    LeaveLevel();
    for (const std::string_view name : {"GiftGetUI", "FirstPassLevelUI", "SettingUI", "FirstPassLevelUI"}) {
        ASSERT_TRUE(driver->RunUntil([&] { return driver->IsShown(name); })) << name;
        driver->Run(.3);
        // The play button must not react while a pop-up is open, or a level would start in the
        // middle of the series.
        EXPECT_FALSE(driver->Tap("HomeMenuUI/btnStart"));
        UIModule::CloseForName(name);
    }
    driver->Run(1);
    EXPECT_TRUE(driver->Tap("btnStart"));
    EXPECT_TRUE(driver->RunUntil([&] { return driver->IsShown("cup0"); }));
}

TEST_F(HomeTest, PopUpsWaitWhileThePathShowsALaterLevel) {
    LeaveLevel();
    ASSERT_TRUE(driver->RunUntil([&] { return driver->IsShown("HomeMenuUI/btnStart"); }));
    DismissGreeting(*driver);
    // The path is sent to level 9 before the pop-up is added, so even AddAndShow must hold it back
    // at first.
    Home().path.PeekAt(9);
    HomePopUps::Instance().AddAndShow({2, "SettingUI"});
    EXPECT_TRUE(driver->RunUntil([&] { return Home().path.ItemOf(9); }, 1));
    driver->Run(.5);
    EXPECT_FALSE(driver->IsShown("SettingUI"));
    // The pop-up isn't lost: it must come up within 3 more seconds, without a tap by the player.
    EXPECT_TRUE(driver->RunUntil([&] { return driver->IsShown("SettingUI"); }, 3));
}

TEST_F(Skins, AnEffectCanBePreviewedWithoutWearingIt) {
    Begin(3);
    CloseAllButHome();
    Press("btnSkin");
    Press("btnComEffectSkinLable");
    const int worn = ComEffectSkinControl::Instance().CurUseSkinId();
    Press("ComEffectContent/btnPreView");
    EXPECT_TRUE(Screen().IsShown("ComEffPreViewPopUI/cup0"));
    Press("ComEffPreViewPopUI/btnExit");
    // The preview shows the effect on tubes of its own; after it closes, the worn effect must be
    // the same as before.
    EXPECT_EQ(ComEffectSkinControl::Instance().CurUseSkinId(), worn);

    Press("btnFrameLable");
    Purse::AddCoin(1000);
    // A single button sells heads and frames, and the draw decides which one it is. Only the sum
    // of both is sure to grow by one.
    const auto heads = [] {
        return HeadSkinControl::Instance().UnlockSkinNums() + HeadFrameSkinControl::Instance().UnlockSkinNums();
    };
    const int known = heads();
    // The price is read from the screen, so the test compares what was promised with what was
    // taken and needs no amount of its own.
    const int price = std::atoi(Screen().TextOf("texNeedCoinNum").c_str()), coins = Coins();
    Press("btnRandomUnlock");
    EXPECT_EQ(heads(), known + 1);
    EXPECT_EQ(Coins(), coins - price) << "a head or a frame must cost the price that was shown";
    EXPECT_TRUE(Screen().IsShown("UnlockUI"));
}

}  // namespace
}  // namespace watersort

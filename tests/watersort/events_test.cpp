#include "common/tables/table.h"
#include "common/widgets/activie_ctrl.h"
#include "engine/core/clock.h"
#include "engine/platform/temporary_folder.h"
#include "framework/data/data_manager_pool.h"
#include "framework/screens/ui_module.h"
#include "tests/watersort/game.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/basket/special_gift_control.h"
#include "watersort/extras/day_reward/day_reward_data.h"
#include "watersort/extras/festivals/festival.h"
#include "watersort/extras/festivals/festival_data.h"
#include "watersort/extras/gifts/gift_level_ctrl.h"
#include "watersort/extras/hunts/n_treasure_level_ctrl.h"
#include "watersort/extras/hunts/treasure_level_ctrl.h"
#include "watersort/extras/jar/jar_videos.h"
#include "watersort/extras/races/championship_ctrl.h"
#include "watersort/extras/races/race_level_ctrl.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/items/item_changes.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/jar/save_port.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/skins/com_effect_skin_control.h"
#include "watersort/player/skins/head_skin_control.h"
#include "watersort/player/skins/new_skin_ui_control.h"
#include "watersort/player/tasks/task_control.h"

#include <SDL_keycode.h>
#include <gmock/gmock.h>

#include <cstdlib>
#include <ctime>
#include <optional>

namespace watersort {
namespace {

using testing::ElementsAre;

constexpr double minute = 60, hour = 3600, day = 86400;

/// A player whose levels are won without being played, on a clock that can be moved.
class EventsTest : public testing::Test, public Tracked {
protected:
    void Begin(int level) {
        game.emplace(level, device.path, false);
        Levels().Data().curMaxLevelIndex = Levels().Data().curleveIndex = level;
        Visit();
    }
    /// The game is closed without a word, and opened again at home.
    void KillAndComeBack(double later = 0) {
        const int level = Level();
        game.reset();
        game.emplace(level, device.path, false);
        Clock::Advance(later);  // this device begins with the same day again
        Visit();
    }

    static LevelControl& Levels() { return LevelControl::Instance(); }
    static int Level() { return Levels().CurMaxLevelIndex(); }
    static int Coins() { return Purse::CurCoinNum(); }
    Driver& Screen() { return game->driver; }

    /// Comes home, and sees what waits there.
    void Visit(bool hasRisen = false) {
        if (!Levels().CurMode()) Levels().PlayLevel(Level());
        Levels().ExitModel(LevelExit::Home, hasRisen);
        ASSERT_TRUE(Screen().RunUntil([] { return UIModule::GetUI<HomeMenuUI>() && Home().IsReady(); }));
        Screen().Run(1.5);
    }
    static HomeMenuUI& Home() { return *UIModule::GetUI<HomeMenuUI>(); }

    /// Also what comes up then. Presents that were not opened would come again and again.
    void CloseAllButHome() {
        const HomePopUps& popUps = HomePopUps::Instance();
        do {
            if (UIModule::GetUI("GiftGetUI")) DataManagerPool::Of<GiftLevelManager>().data.giftNum = 0;
            if (UIModule::GetUI("WheelRewardUI")) DataManagerPool::Of<WheelEvDayRewardManager>().data.TakeToday();
            for (BaseUI* screen : UIModule::UIList())
                if (screen != &Home()) UIModule::Close(*screen);
            if (popUps.IsShowing() || popUps.IsWaiting()) Screen().Run(.3);
        } while (popUps.IsShowing());
    }

    /// Wins the present level and comes home. Anything that has come up is closed first.
    void WinLevel(double seconds = minute) {
        CloseAllButHome();
        Levels().PlayLevel(Level());
        Clock::Advance(seconds);
        Screen().Run(1.1);
        GameSettleUICtrl::Instance().GameSettleInit();
        Visit(true);
    }
    void WinLevels(int count, double seconds = minute) {
        for (int i = 0; i < count; ++i) WinLevel(seconds);
    }
    /// It is among what comes one after the other.
    bool IsTold(std::string_view screen) {
        do
            if (Screen().RunUntil([&] { return Screen().IsShown(screen); }, 1)) return true;
        while (CloseInFront());
        return false;
    }
    /// Also where levels bring something else at the same time.
    testing::AssertionResult ComesUp(std::string_view screen) {
        for (int visit = 0; visit < 4; ++visit) {
            if (IsTold(screen)) return testing::AssertionSuccess();
            Visit();
        }
        return testing::AssertionFailure() << screen << " does not come";
    }
    /// The basket comes when nothing else waits.
    void LookForBasket() {
        CloseAllButHome();
        SpecialGiftUIControl::Instance().CheckActivity();
    }
    void BeginWithBasket() {
        Begin(29);  // brings other things
        Levels().Data().curMaxLevelIndex = Levels().Data().curleveIndex = 30;
        LookForBasket();
    }
    void Press(std::string_view button) {
        EXPECT_TRUE(Screen().RunUntil([&] { return Screen().IsShown(button) && Screen().Tap(button); })) << button;
        Screen().Run(.5);
    }

    const TemporaryFolder device;
    std::optional<Game> game;
};

// ---- gifts

TEST_F(EventsTest, AGiftIsPaidOnceHoweverItIsOpened) {
    Begin(9);
    WinLevel();
    EXPECT_FALSE(Screen().IsShown("GiftGetUI")) << "it lies at the end of level 10";
    WinLevel();
    ASSERT_TRUE(ComesUp("GiftGetUI/btnOpen"));
    KillAndComeBack();
    ASSERT_TRUE(ComesUp("GiftGetUI/btnOpen")) << "it was not opened yet";

    const int coins = Coins();
    Screen().Tap("GiftGetUI/btnOpen");
    const int paid = Coins() - coins;
    EXPECT_GT(paid, 0) << "one of the three is always good";
    Screen().Tap("GiftGetUI/btnOpen");
    EXPECT_EQ(Coins() - coins, paid);
    Screen().Run(1.2);
    EXPECT_FALSE(Screen().IsShown("GiftGetUI/btnOpenAD")) << "he looks at what he has got";
    Screen().TapAt(.5, .5);
    Screen().Run(.1);
    EXPECT_TRUE(Screen().IsShown("GiftGetUI/btnOpenAD")) << "and goes on when he likes";
    Press("GiftGetUI/btnOpenAD");
    Press("HostVideo/btnCollect");
    EXPECT_EQ(DataManagerPool::Of<GiftLevelManager>().data.giftNum, 0);
    Press("GiftGetUI/btnGet");
    KillAndComeBack();
    EXPECT_FALSE(Screen().IsShown("GiftGetUI"));
    EXPECT_EQ(ActivityLevelFactory::Instance().Event(ActivityLevelType::GiftLevel)->EndLevelIndex(), 20);
}

// ---- races

TEST_F(EventsTest, TheBasketSellsOnceForCoinsAndGivesOnceForAVideo) {
    BeginWithBasket();
    ASSERT_TRUE(ComesUp("SpecialGiftUI/btnCoinGet"));
    const auto basket = [] { return &SpecialGiftUIControl::Instance(); };
    const ComRewardData prop = basket()->PropsOf(SpecialGiftType::coinGift).front();
    const int price = basket()->GiftPrice(), before = PropStock(prop.RewardType)->curHaveNum;
    CloseAllButHome();
    Purse::AddCoin(2 * price);
    const int coins = Coins();
    Press("btnSpecialGift");
    Screen().Run(.5);
    for (int tap = 0; tap < 3; ++tap) Screen().Tap("SpecialGiftUI/btnCoinGet");
    EXPECT_EQ(Coins(), coins - price);
    EXPECT_EQ(PropStock(prop.RewardType)->curHaveNum, before + prop.RewardNum);
    KillAndComeBack(minute);
    EXPECT_EQ(Coins(), coins - price);

    Clock::Set(Clock::WallTime() - 300'000);  // to before the basket had come
    CloseAllButHome();
    Press("btnSpecialGift");
    EXPECT_TRUE(Screen().IsShown("SpecialGiftUI/textSellOut1"));
    Press("SpecialGiftUI/btnAdGet");
    CloseAllButHome();  // the video goes on
    Press("HostVideo/btnCollect");
    EXPECT_TRUE(basket()->IsSellOut(SpecialGiftType::AdGift));
    Screen().Run(1.5);
    EXPECT_FALSE(Screen().IsShown("btnSpecialGift")) << "nothing is left in it";
}

TEST_F(EventsTest, AVideoThatIsTappedWhileItsScreenGrowsIsPaid) {
    BeginWithBasket();
    ASSERT_TRUE(ComesUp("SpecialGiftUI/btnAdGet"));
    CloseAllButHome();
    Screen().Run(.5);
    Screen().Tap("btnSpecialGift");
    ASSERT_TRUE(Screen().RunUntil([this] { return Screen().Tap("SpecialGiftUI/btnAdGet"); }));
    Screen().Run(.5);
    if (!Screen().IsShown("HostVideo")) Press("SpecialGiftUI/btnAdGet");
    Press("HostVideo/btnCollect");
    EXPECT_TRUE(SpecialGiftUIControl::Instance().IsSellOut(SpecialGiftType::AdGift));
}

TEST_F(EventsTest, ABasketThatWasFoundIsNotAnnounced) {
    BeginWithBasket();
    CloseAllButHome();
    HomePopUps::Instance().AddInPopUI({25, "SpecialGiftUI"});
    Press("btnSpecialGift");
    for (int visit = 0; visit < 3; ++visit) {
        CloseAllButHome();
        Visit();
        EXPECT_FALSE(Screen().IsShown("SpecialGiftUI/btnExit"));
    }
}

TEST_F(EventsTest, TheBasketComesToWhoIsStuck) {
    BeginWithBasket();
    ASSERT_TRUE(SpecialGiftUIControl::Instance().IsStart());
    Clock::Advance(day);
    WinLevel();
    EXPECT_FALSE(SpecialGiftUIControl::Instance().IsStart()) << "twenty levels lie between two of them";
    for (int setback = 0; setback < Setting().SpecialGiftReplayTime; ++setback) {
        CloseAllButHome();
        Levels().PlayLevel(Level());
        Levels().GameRelive();
        Visit();
    }
    LookForBasket();
    EXPECT_TRUE(SpecialGiftUIControl::Instance().IsStart());
}

TEST_F(EventsTest, WhatIsInTheJarIsPaidOnce) {
    Begin(18);
    SavePort::CheckUnlockSavePort();
    ASSERT_TRUE(ComesUp("SavePortUnlockPopUI/btnOK"));
    Press("SavePortUnlockPopUI/btnOK");
    SavePort::AddSavePortCoin(Setting().savePortFillV - Setting().AddSavePortByAD);
    Press("btnSavePort");
    Press("SavePortUI/btnAddCoinAD");
    Press("HostVideo/btnCollect");
    EXPECT_TRUE(Screen().IsShown("SavePortUI/objFill"));
    const int coins = Coins();
    Press("SavePortUI/btnBuyFillAD");
    Press("HostVideo/btnCollect");
    JarVideos::Instance().OnEmpty(true);
    EXPECT_EQ(Coins(), coins + Setting().savePortFillV);
    EXPECT_EQ(SavePort::CurSavePortCoinNum(), 0);
}

TEST_F(EventsTest, ATaskIsCollectedOnceAndItsPointsOpenBoxes) {
    Begin(6);
    CloseAllButHome();
    TaskControl& tasks = TaskControl::Instance();
    tasks.OnInit();
    Press("btnRank");
    const int coins = Coins(), first = tasks.ShowItemList().front();
    for (int tap = 0; tap < 2; ++tap) Screen().Tap("AchievementUI/GetButton");
    const int reward = TableOf<TaskConfig>().Find(first)->taskRewadNums.front();
    EXPECT_EQ(Coins(), coins + reward);
    Press("GetTaskRewardUI/GetButton");
    Screen().Run(1);
    EXPECT_EQ(Screen().TextOf("CurAchiPointText"), std::to_string(tasks.Count(TaskType::ArchiPointTask)));

    const TaskConfig& box = *tasks.ShownBox(0);
    tasks.SetCount(TaskType::ArchiPointTask, box.TaskTarget);
    Press("AchievementBoxItem");
    EXPECT_EQ(tasks.StateOf(box), TaskState::Com);
    EXPECT_EQ(Coins(), coins + reward + box.taskRewadNums.front());
}

TEST_F(EventsTest, AnEffectIsLookedAtWithoutBeingWorn) {
    Begin(3);
    CloseAllButHome();
    Press("btnSkin");
    Press("btnComEffectSkinLable");
    const int worn = ComEffectSkinControl::Instance().CurUseSkinId();
    Press("ComEffectContent/btnPreView");
    EXPECT_TRUE(Screen().IsShown("ComEffPreViewPopUI/cup0"));
    Press("ComEffPreViewPopUI/btnExit");
    EXPECT_EQ(ComEffectSkinControl::Instance().CurUseSkinId(), worn);

    Press("btnFrameLable");
    Purse::AddCoin(1000);
    const auto heads = [] {
        return HeadSkinControl::Instance().UnlockSkinNums() + HeadFrameSkinControl::Instance().UnlockSkinNums();
    };
    const int known = heads();
    const int price = std::atoi(Screen().TextOf("texNeedCoinNum").c_str()), coins = Coins();
    Press("btnRandomUnlock");
    EXPECT_EQ(heads(), known + 1);
    EXPECT_EQ(Coins(), coins - price) << "a head or a frame, for what was said";
    EXPECT_TRUE(Screen().IsShown("UnlockUI"));
}

TEST_F(EventsTest, WhoPlaysARaceInOneGoWinsItAndIsPaidOnce) {
    Begin(31);
    WinLevel();
    ASSERT_TRUE(ComesUp("RaceStartUI"));
    Screen().Run(1);  // the others are introduced
    Press("RaceStartUI/btnStart");
    WinLevels(4);
    const int coins = Coins() + Levels().CurPassLvCoin();
    KillAndComeBack();
    ASSERT_TRUE(Contest::Current()->IsInActivity());
    EXPECT_EQ(Contest::Current()->Player().racePro, 4);
    EXPECT_EQ(Contest::Current()->Player().raceRank, 1);
    WinLevel();
    ASSERT_TRUE(ComesUp("RaceCompleSucUI"));
    EXPECT_EQ(Coins(), coins + Setting().raceReward[0]);
    KillAndComeBack();
    EXPECT_FALSE(Screen().IsShown("RaceCompleSucUI"));
    EXPECT_EQ(Contest::Current()->StartLevelIndex(), 52);
}

TEST_F(EventsTest, WhoTakesHisTimeLosesARaceAndWhoLetsItPassMeetsTheNext) {
    Begin(32);
    ASSERT_TRUE(ComesUp("RaceStartUI"));
    Screen().Run(1);  // all racers are introduced
    Press("RaceStartUI/btnStart");
    WinLevels(5, day);
    ASSERT_TRUE(ComesUp("RaceCompleFailUI"));
    EXPECT_EQ(Screen().TextOf("RaceCompleFailUI/texRank"), "5");
    Press("RaceCompleFailUI/btnOK");

    Levels().Data().curleveIndex = Levels().Data().curMaxLevelIndex = 58;
    Visit();
    EXPECT_FALSE(Contest::Current()->IsInActivity());
    EXPECT_EQ(Contest::Current()->StartLevelIndex(), 72);
}

TEST_F(EventsTest, ThePlayerLeadsAtADrawButNotAtTheFinish) {
    std::vector<RaceJointData> racers = {{.infoName = "a;A", .racePro = 3}, {.infoName = "b;B", .racePro = 5}};
    racers.push_back({.racePro = 3, .isPlayer = true});
    RankRacers(racers, 5);
    EXPECT_TRUE(racers[1].isPlayer);
    racers[1].racePro = 5;
    RankRacers(racers, 5);
    EXPECT_TRUE(racers[1].isPlayer);
    EXPECT_EQ(ReadRival("head;Fern;2;8")->racePro, 2);
    EXPECT_FALSE(ReadRival("head;Fern"));
}

// ---- the championship

TEST_F(EventsTest, AChampionshipLastsADayAndComesAgainAfterARest) {
    Begin(33);
    ProcessControl::Instance().curProcessData.isOpenChampionship = true;
    Visit();
    ASSERT_TRUE(ComesUp("RaceStartUI"));
    EXPECT_EQ(Screen().TextOf("RaceStartUI/texCoinNum"), std::to_string(Setting().ChampionshipReward[0]));
    Screen().Run(1);  // all racers are introduced
    Press("RaceStartUI/btnStart");
    WinLevels(6);
    CloseAllButHome();
    Levels().PlayLevel(Level());
    Screen().Run(1);
    const int tubes = CupCtrl::Instance().NeededCups();
    EXPECT_EQ(Screen().TextOf("texChampionshipGNum"), fmt::format("0/{}", tubes)) << "what counts in it";
    HomeMenuUICtrl::Instance().championshipPosInGs = Vec3(0);
    Levels().ExitModel(LevelExit::Home, false);
    EXPECT_TRUE(Screen().RunUntil([&] { return Screen().IsShown("objChampionFlag"); })) << "a crown flies";
    Screen().Run(1);
    EXPECT_FALSE(Screen().IsShown("objChampionFlag"));
    auto& championship = static_cast<ChampionshipCtrl&>(*Contest::Current());
    EXPECT_GT(championship.Player().racePro, 20);
    EXPECT_EQ(championship.Player().raceRank, 1);
    UIModule::Open("ChampionshipProShowUI");
    Screen().Run(1);
    EXPECT_TRUE(Screen().IsShown("ChampionshipProShowUI/btnOK"));

    const int coins = Coins();
    Clock::Advance(day);
    Screen().Run(2);
    EXPECT_FALSE(championship.IsInActivity());
    EXPECT_FALSE(Screen().IsShown("ChampionshipProShowUI")) << "it closes with the time";
    Visit();
    ASSERT_TRUE(ComesUp("RaceCompleSucUI"));
    EXPECT_EQ(Coins(), coins + Setting().ChampionshipReward[0]);
    Press("RaceCompleSucUI/btnOK");
    WinLevels(2);
    Clock::Advance(13 * hour);
    Visit();
    EXPECT_EQ(championship.CurShowTimeCount(), 0) << "some levels are missing";
    WinLevel();
    EXPECT_GT(championship.CurShowTimeCount(), 0);
}

// ---- treasure hunts

TEST_F(EventsTest, EveryLevelOfAHuntBringsAKeyAndEachBoxIsPaidOnce) {
    Begin(37);
    WinLevel();
    ASSERT_TRUE(ComesUp("NTreasureBoxFindUI"));
    Press("NTreasureBoxFindUI/btnFindKey");
    const NTreasureLevelCtrl& hunt = *NTreasureLevelCtrl::Current();
    std::vector<int> levelsToBox;
    for (int box = 0, levels = 0; box < 3; ++box, levels = 0) {
        while (!hunt.IsCanOpenBox()) {
            WinLevel();
            ASSERT_LT(++levels, 6);
        }
        levelsToBox.push_back(levels);
        CloseAllButHome();
        UIModule::Open("OpenNTreasurePopUI");
        Screen().Run(1);
        Press("OpenNTreasurePopUI/btnOpen");
        const int keys = hunt.HaveKeyNum();
        Screen().RunUntil([&] { return Screen().IsShown("GiftGetUI/btnOpen"); });
        Screen().Tap("GiftGetUI/btnOpen");
        Screen().Tap("GiftGetUI/btnOpen");
        EXPECT_EQ(hunt.HaveKeyNum(), keys - Setting().treasureRewardKey[size_t(box)]);
        Press("GiftGetUI/btnGet");
        EXPECT_TRUE(Screen().IsShown("OpenNTreasurePopUI")) << "the other boxes stand there";
    }
    EXPECT_THAT(levelsToBox, ElementsAre(2, 3, 4));
    EXPECT_EQ(Screen().TextOf("OpenNTreasurePopUI/texOperaBtn"), "OK");
    Press("OpenNTreasurePopUI/btnOpen");

    Visit();
    WinLevels(9);
    EXPECT_EQ(hunt.CurTimeCount(), 0) << "one a day";
    Clock::Advance(day);
    WinLevels(Setting().NTreasureShowCon);
    EXPECT_EQ(hunt.CurTimeCount(), Setting().treasureInitT - Setting().treasureSucSubT);
}

TEST_F(EventsTest, WhoIsLateForAHuntHasMoreTimeForTheNext) {
    Begin(42);
    ASSERT_TRUE(ComesUp("NTreasureBoxFindUI"));
    Press("NTreasureBoxFindUI/btnFindKey");
    WinLevel(3 * day);
    KillAndComeBack();
    ASSERT_TRUE(ComesUp("TreasureTipUI/btnLoseKey"));
    Press("TreasureTipUI/btnLoseKey");
    Clock::Advance(day);
    WinLevels(Setting().NTreasureShowCon);
    EXPECT_EQ(NTreasureLevelCtrl::Current()->CurTimeCount(), 0) << "a gift and a race come first";
    WinLevels(2);
    EXPECT_EQ(NTreasureLevelCtrl::Current()->CurTimeCount(), Setting().treasureInitT + Setting().treasureFailAddT);
}

TEST_F(EventsTest, ABoxWaitsForTheKeyUpThePath) {
    Begin(37);
    ProcessControl::Instance().curProcessData.isOpenNTreasure = false;
    WinLevel();
    ASSERT_TRUE(ComesUp("TreasureTipUI/btnFindKey"));
    Press("TreasureTipUI/btnFindKey");
    const ActivityLevelCtrl& hunt = *ActivityLevelFactory::Instance().Event(ActivityLevelType::TreasureBoxLevel);
    const auto key = [&] {
        const HomeLevelItem* goal = Home().path.ItemOf(hunt.EndLevelIndex());
        return goal ? goal->Get("Img_Key") : nullptr;
    };
    EXPECT_TRUE(Screen().RunUntil([&] { return key() && !key()->Get<ActivieCtrlMono>()->IsActive(); }, 2));
    EXPECT_TRUE(Screen().RunUntil([&] { return key() && key()->Get<ActivieCtrlMono>()->IsActive(); }, 2))
        << "it has flown there";
    Screen().Run(3);
    Press("HomeMenuUI/btnTreasureBox");
    EXPECT_TRUE(Screen().RunUntil([&] { return key() && key()->transform.Angle() != 0; }, 2)) << "it wiggles there";
    WinLevel(2 * hour);
    ASSERT_TRUE(ComesUp("TreasureTipUI/btnLoseKey"));
    Press("TreasureTipUI/btnLoseKey");
    ASSERT_GT(hunt.EndLevelIndex(), Level());
    EXPECT_EQ(hunt.StartLevelIndex(), 38) << "only the key lies elsewhere";
    while (Level() <= hunt.EndLevelIndex() && hunt.IsInActivity()) WinLevel();
    KillAndComeBack();
    ProcessControl::Instance().curProcessData.isOpenNTreasure = false;
    Visit();
    ASSERT_TRUE(ComesUp("TreasureTipUI/btnOpenKey"));
    Press("TreasureTipUI/btnOpenKey");
    Press("GiftGetUI/btnOpen");
    Press("GiftGetUI/btnGet");
    EXPECT_EQ(DataManagerPool::Of<TreasureLevelManager>().data.keyNum, 0);
}

TEST_F(EventsTest, WhoIsHomeWhenTheTimeIsUpHearsOfItAtOnce) {
    struct Case {
        int level;
        bool isOpenNTreasure, isOpenChampionship;
        std::string_view start, end;
    };
    constexpr Case cases[] = {{33, true, true, "RaceStartUI/btnStart", "RaceCompleFailUI/btnOK"},
                              {38, true, false, "NTreasureBoxFindUI/btnFindKey", "TreasureTipUI/btnLoseKey"},
                              {38, false, false, "TreasureTipUI/btnFindKey", "TreasureTipUI/btnLoseKey"}};
    for (const Case& each : cases) {
        Begin(each.level);
        ProcessControl::Instance().curProcessData.isOpenNTreasure = each.isOpenNTreasure;
        ProcessControl::Instance().curProcessData.isOpenChampionship = each.isOpenChampionship;
        Visit();
        ASSERT_TRUE(ComesUp(each.start));
        Press(each.start);
        Clock::Advance(3 * day);
        Screen().Run(2.5);
        EXPECT_TRUE(IsTold(each.end)) << each.start;
        game.reset();
    }
}

TEST_F(EventsTest, TheBackKeyTakesAnInvitation) {
    struct Case {
        int level;
        bool isOpenNTreasure;
        std::string_view invitation;
        ActivityLevelType event;
    };
    constexpr Case cases[] = {{32, true, "RaceStartUI", ActivityLevelType::RaceLevel},
                              {38, true, "NTreasureBoxFindUI", ActivityLevelType::NTreasureBoxLevel},
                              {38, false, "TreasureTipUI", ActivityLevelType::TreasureBoxLevel}};
    for (const Case& each : cases) {
        Begin(each.level);
        ProcessControl::Instance().curProcessData.isOpenNTreasure = each.isOpenNTreasure;
        ProcessControl::Instance().curProcessData.isOpenChampionship = false;
        Visit();
        ASSERT_TRUE(ComesUp(each.invitation));
        Screen().Run(1);
        Screen().Press(SDLK_ESCAPE);
        Screen().Run(1);
        EXPECT_FALSE(Screen().IsShown("HostExitDialog")) << each.invitation;
        EXPECT_FALSE(Screen().IsShown(each.invitation));
        EXPECT_TRUE(ActivityLevelFactory::Instance().Event(each.event)->IsInActivity()) << each.invitation;
        game.reset();
    }
}

TEST_F(EventsTest, NobodyIsOfferedAHuntBeforeItsLevel) {
    Begin(12);
    DataManagerPool::Of<NTreasureLevelManager>().data.curInitTimeCount = 600;  // older saves prepare the first one
    DataManagerPool::Of<NTreasureLevelManager>().data.curTimeCount = 600;
    EXPECT_FALSE(ComesUp("NTreasureBoxFindUI"));
}

/// Both begin at the level where the player is, though the other one has something to say there.
TEST_F(EventsTest, EventsThatBeginAtOneLevelAreNotWonByComingHome) {
    Begin(53);
    CloseAllButHome();  // the boxes of the later hunt wait there
    ProcessControl::Instance().curProcessData.isOpenNTreasure = false;
    TreasureLevelCtrl& hunt = *TreasureLevelCtrl::Current();
    Contest& race = *Contest::Current();
    DataManagerPool::Of<TreasureLevelManager>().data = {{{53, 57}}};
    DataManagerPool::Of<RaceLevelManager>().data = {{53, 57}};
    race.UpdateRaceInfo();
    race.StartActivity();
    hunt.ResetLevel();
    hunt.InitStartTreasureLevel();
    Visit();
    EXPECT_TRUE(race.IsInActivity());
    EXPECT_TRUE(hunt.IsInActivity());
    EXPECT_EQ(DataManagerPool::Of<TreasureLevelManager>().data.keyNum, 0);
}

TEST_F(EventsTest, AJourneyCostsNoTime) {
    BeginWithBasket();
    ASSERT_TRUE(ComesUp("SpecialGiftUI/btnCoinGet"));
    Contest& race = *Contest::Current();
    race.UpdateRaceInfo();
    race.StartActivity();
    const int left = SpecialGiftUIControl::Instance().CurTimeCount();
    const std::string home = std::getenv("TZ") ? std::getenv("TZ") : "";
    for (const std::string& zone : {std::string("Asia/Tokyo"), std::string("America/Lima"), home}) {
        zone.empty() ? unsetenv("TZ") : setenv("TZ", zone.c_str(), 1);
        tzset();
        Screen().Run(1.5);
        EXPECT_NEAR(SpecialGiftUIControl::Instance().CurTimeCount(), left, minute / 2) << zone;
        for (const RaceJointData& racer : race.Racers()) EXPECT_EQ(racer.racePro, 0) << zone;
    }
}

// ---- festivals

TEST_F(EventsTest, AFestivalGivesOneGiftAVisitAndASkinForEachLevel) {
    Begin(22);
    Clock::Advance(360 * day);  // 27 December
    WinLevel();
    ASSERT_TRUE(ComesUp("NewYearNoticeUI"));
    Press("NewYearNoticeUI/btnGood");
    Clock::Advance(2 * day);
    Visit();
    EXPECT_FALSE(Screen().IsShown("NewYearNoticeUI"));
    CloseAllButHome();

    UIModule::Open("NewYearActivityUI");
    Screen().Run(1);
    const int coins = Coins();
    Press("NewYearActivityUI/btnGet");
    EXPECT_EQ(Coins(), coins + 100);
    EXPECT_FALSE(Screen().IsShown("NewYearActivityUI/btnGet")) << "until tomorrow";
    Festival::NewYear().GetCurLoadReward(false);
    EXPECT_EQ(Festival::NewYear().LoadGetRewardNum(), 1);

    Press("NewYearActivityUI/btnChallengCup");
    ASSERT_TRUE(Screen().RunUntil([&] { return game->IsReady(); }));
    MainFunUICtrl::Instance().addCupItemControl.AddOneCup(false);
    ASSERT_TRUE(game->Win());
    Screen().Press(SDLK_ESCAPE);
    Screen().Run(.3);
    EXPECT_FALSE(Screen().IsShown("HostExitDialog")) << "the prize is on its way";
    Press("NewYearLvGameSucUI/btnGet");
    EXPECT_TRUE(NewSkinUIControl::KindOf(SkinType::cupSkin)->CheckIsUnlock(211));
    ASSERT_TRUE(ComesUp("NewYearActivityUI/btnAlreadyGetCup")) << "back to where he came from";
    Clock::Advance(20 * day);
    EXPECT_EQ(Festival::NewYear().CurPhase(), Festival::Phase::Away);
    EXPECT_FALSE(Festival::NewYear().CheckIsCanGetLoadReward());

    EXPECT_TRUE(Festival::NewYear().IsWon(true));
    DataManagerPool::Of<NewYearLevelManager>().data.startDate[0] -= 1;  // as if it had been that of last year
    KillAndComeBack();
    EXPECT_FALSE(Festival::NewYear().IsWon(true));
    EXPECT_TRUE(DataManagerPool::Of<AddCupManager>().data.useAddCupLevels.empty()) << "its levels are new";
    EXPECT_EQ(Festival::NewYear().LoadGetRewardNum(), 0);
}

// ---- presents of the day

TEST_F(EventsTest, TheWheelPaysOnceADayAndOnceForEachVideo) {
    Begin(5);
    EXPECT_FALSE(Screen().IsShown("WheelRewardUI")) << "not on the first day";
    CloseAllButHome();
    Clock::Advance(day);
    Screen().Run(3);
    ASSERT_TRUE(Screen().IsShown("WheelRewardUI/btnStart")) << "home was left open overnight";
    EXPECT_FALSE(Screen().IsShown("WheelRewardUI/btnClose")) << "nobody loses his free spin";
    std::vector<ItemChange> won;
    ItemChanges::Instance().onChange.Add({this, [&](const ItemChange& change) { won.push_back(change); }});
    Screen().Tap("WheelRewardUI/btnStart");
    Screen().Tap("WheelRewardUI/btnStart");
    EXPECT_EQ(won.size(), 1u) << "it is his before the wheel stands";
    KillAndComeBack(day);
    EXPECT_FALSE(Screen().IsShown("WheelRewardUI"));

    Press("btnWheelR");
    for (int spin = 0; spin < Setting().wheelVideoCount; ++spin) {
        Press("WheelRewardUI/btnStarAD");
        Press("HostVideo/btnCollect");
        Press("WheelRewardUI/imgWeelContent");
        Press("GetTaskRewardUI/GetButton");
        Screen().Run(2);
        EXPECT_EQ(Screen().TextOf("HomeMenuUI/texCoinNum"), std::to_string(Coins())) << "home counts with him";
    }
    EXPECT_TRUE(Screen().IsShown("WheelRewardUI/btnStarADGray"));
    Press("WheelRewardUI/btnClose");
    EXPECT_TRUE(Screen().IsShown("btnWheelR"));
    Clock::Advance(double(Setting().wheelShowT) * minute);
    Screen().Run(2);
    EXPECT_FALSE(Screen().IsShown("btnWheelR"));
}

TEST_F(EventsTest, OneCardADayIsFree) {
    Begin(5);
    ProcessControl::Instance().curDyProcessConfig.evdayRewardModel = EvdayRewardModel::EvDayCardReward;
    Clock::Advance(day);
    Visit();
    ASSERT_TRUE(ComesUp("EvDayRewardUI"));
    Screen().Run(2);
    std::vector<ItemChange> won;
    ItemChanges::Instance().onChange.Add({this, [&](const ItemChange& change) { won.push_back(change); }});
    Screen().TapAt(.24, .72);
    Screen().TapAt(.5, .72);
    Screen().Run(1);
    EXPECT_EQ(won.size(), 1u);
    Press("EvDayRewardUI/btnAddGiftAD");
    Press("HostVideo/btnCollect");
    Screen().TapAt(.5, .72);
    EXPECT_EQ(won.size(), 2u);
    Screen().Run(1);
    EXPECT_TRUE(Screen().IsShown("EvDayRewardUI/btnGetGift"));
    Screen().Run(Setting().autoGetSec + 2);
    EXPECT_FALSE(Screen().IsShown("EvDayRewardUI"));
    Visit();
    EXPECT_FALSE(Screen().IsShown("EvDayRewardUI"));

    // Overnight they stay on the table. Dealt twice, the second ones could neither be turned over nor put away.
    Clock::Advance(day);
    Visit();
    ASSERT_TRUE(ComesUp("EvDayRewardUI"));
    Clock::Advance(day);
    Screen().Run(2);
    Screen().TapAt(.24, .72);
    Screen().Run(1);
    EXPECT_EQ(won.size(), 3u);
    Screen().Tap("EvDayRewardUI/texNoAdd");
    Screen().Run(Setting().autoGetSec + 4);
    EXPECT_FALSE(Screen().IsShown("EvDayRewardUI"));

    // Tomorrow's wait on another page, and then the clock is set back.
    Screen().Tap("btnSkin");
    Clock::Advance(day);
    Screen().Run(2);
    ASSERT_TRUE(HomePopUps::Instance().IsWaiting());
    Clock::Advance(-day);
    Screen().Tap("btnHome");
    Screen().Run(3);
    EXPECT_FALSE(Screen().IsShown("EvDayRewardUI"));
    EXPECT_FALSE(HomePopUps::Instance().IsShowing());
}

}  // namespace
}  // namespace watersort

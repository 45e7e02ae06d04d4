/*
 * Tests races and championships against rivals, from single rows of a list to contests played
 * through the game. RacerLists builds rows by hand on the level screen and feeds them data, while
 * the Races tests reach a level, start a contest, win levels, move the clock and then look at
 * rank, coins and screens. Contest::Current() carries the progress between these steps. The last
 * test calls the ranking and the reading of saved rivals directly.
 */
#include "common/tables/table.h"
#include "engine/scene/template.h"
#include "engine/ui/image.h"
#include "tests/watersort/visits.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/races/championship_ctrl.h"
#include "watersort/extras/races/championship_show_item.h"
#include "watersort/extras/races/player_race_item.h"
#include "watersort/extras/races/race_level_ctrl.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/player/skins/head_skin_control.h"
#include "watersort/player/skins/skin_table.h"

namespace watersort {
namespace {

using Races = Visits;

/// Lists of racers over a level.
class RacerLists : public testing::Test {
protected:
    RacerLists() : game(12) { ProcessControl::Instance().curProcessData.isShowRank = false; }

    template <class Row>
    Row& Make(std::string_view name) {
        // The row is instantiated under the level screen's object, so the driver can find its
        // parts by the template's name.
        Object& screen = *MainFunUICtrl::Instance().View()->sceneObject.Get();
        Row* row = new Row();
        rows.emplace_back(row);
        row->InstantiateNoNewItem(Template::Get(fmt::format("ui/MainMenu/items/{}", name)).Instantiate(&screen));
        return *row;
    }
    Game game;
    const std::string frame = SkinTable::Instance().GetAIRandomHeadFrameName();
    // Declared after the game, so the rows are destroyed before it.
    std::vector<Owned<BaseItem>> rows;
};

TEST_F(RacerLists, TheFirstThreeShowTheirPrizeUntilTheFinish) {
    auto& lane = Make<LevelProItem>("LevelProItem");
    const std::vector<int>& prizes = Setting().raceReward;
    // Ranks count from 1 and prizes from 0, so rank 2 must show prizes.at(1).
    lane.SetData({.rank = 2, .nameKey = "head_03", .name = "Fern", .proRatio = .5f, .imgFrameName = frame}, false);
    EXPECT_EQ(game.driver.TextOf("LevelProItem/texCoinNum"), std::to_string(prizes.at(1)));
    EXPECT_FALSE(game.driver.IsShown("LevelProItem/imgFirstFlag"));
    lane.RefreshPro(.6f, 4);
    EXPECT_FALSE(game.driver.IsShown("LevelProItem/imgTar"));
    // A ratio of 1 is the finish: the flag replaces the prize even for the leader.
    lane.RefreshPro(1, 1);
    EXPECT_TRUE(game.driver.IsShown("LevelProItem/imgFirstFlag"));
    EXPECT_FALSE(game.driver.IsShown("LevelProItem/imgTar"));

    auto& line = Make<ChampionshipShowItem>("ChampionshipShowItem");
    // In this row proRatio is no fraction: 17 is shown as the number itself.
    line.SetData({.rank = 1, .nameKey = "head_03", .name = "YOU", .proRatio = 17}, true);
    EXPECT_EQ(game.driver.TextOf("ChampionshipShowItem/texValue"), "17");
    EXPECT_TRUE(game.driver.IsShown("ChampionshipShowItem/imgReward"));
}

TEST_F(RacerLists, ThePlayerAppearsWithTheChosenHead) {
    auto& racer = Make<PlayerRaceItem>("PlayerRaceBigItem");
    racer.SetData({.raceRank = 3, .isPlayer = true}, true);
    game.driver.Run(.1);
    const Image& head = *game.driver.Find("PlayerRaceBigItem/Img_country")->Get<Image>();
    const SpritePtr before = head.GetSprite();
    HeadSkinControl& heads = HeadSkinControl::Instance();
    // Each comparison uses the head worn at that moment, so the last head skin of the table ends
    // up chosen. For the picture to differ from the one before, the player must not start with
    // that skin.
    for (const NewSkinConfig& skin : TableOf<NewSkinConfig>())
        if (skin.skinType == SkinType::headSkin && skin.resIndex != heads.CurResId()) heads.UseSkin(skin.id);
    game.driver.Run(.1);
    EXPECT_NE(head.GetSprite(), before);
    EXPECT_TRUE(game.driver.IsShown("PlayerRaceBigItem/Img_rank"));
    racer.RefreshInfo({.infoName = "head_03;Fern", .imgFramName = frame});
    racer.RefreshRank(1);
    EXPECT_FALSE(game.driver.IsShown("PlayerRaceBigItem/imgName"));
    EXPECT_EQ(game.driver.log.Count("", Severity::Error), 0);
}

TEST_F(Races, ARacePlayedInOneGoIsWonAndPaidOnce) {
    Begin(31);
    WinLevel();
    ASSERT_TRUE(ComesUp("RaceStartUI"));
    Screen().Run(1);  // the others are introduced
    const auto width = [&](std::string_view name) { return Screen().Find(name)->transform.Width(); };
    EXPECT_GT(width("PlayerRaceBigItem/imgFrame"), width("PlayerRaceBigItem/headMask"))
        << "the frames must not cover the faces";
    Press("RaceStartUI/btnStart");
    WinLevels(4);
    // Read after four wins, this adds the coins of the fifth level in advance, so that the check
    // after the finish leaves exactly the race's prize as the difference.
    const int coins = Coins() + Levels().CurPassLvCoin();
    Reopen();
    ASSERT_TRUE(Contest::Current()->IsInActivity());
    EXPECT_EQ(Contest::Current()->Player().racePro, 4);
    EXPECT_EQ(Contest::Current()->Player().raceRank, 1);
    WinLevel();
    ASSERT_TRUE(ComesUp("RaceCompleSucUI"));
    EXPECT_EQ(Coins(), coins + Setting().raceReward[0]);
    // A second reopening must neither show the prize screen again nor bring the finished race
    // back; the next one waits for level 52.
    Reopen();
    EXPECT_FALSE(Screen().IsShown("RaceCompleSucUI"));
    EXPECT_EQ(Contest::Current()->StartLevelIndex(), 52);
}

TEST_F(Races, ASlowRaceIsLostAndAMissedOneIsFollowedByAnother) {
    Begin(32);
    ASSERT_TRUE(ComesUp("RaceStartUI"));
    Screen().Run(1);  // all racers are introduced
    Press("RaceStartUI/btnStart");
    // The same five levels that win the race above leave the player fifth when days go by, as the
    // rivals move on with the clock.
    WinLevels(5, day);
    ASSERT_TRUE(ComesUp("RaceCompleFailUI"));
    EXPECT_EQ(Screen().TextOf("RaceCompleFailUI/texRank"), "5");
    Press("RaceCompleFailUI/btnOK");

    // Jumps past level 52, where the next race would have started. The start must move on by
    // another 20 levels to 72 instead of opening a race late.
    Levels().Data().curleveIndex = Levels().Data().curMaxLevelIndex = 58;
    Visit();
    EXPECT_FALSE(Contest::Current()->IsInActivity());
    EXPECT_EQ(Contest::Current()->StartLevelIndex(), 72);
}

TEST_F(Races, AChampionshipLastsADayAndComesAgainAfterARest) {
    Begin(33);
    // The flag has to be set before the visit, which then offers a championship in place of a
    // race, as the prize on the start screen shows.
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
    EXPECT_EQ(Screen().TextOf("texChampionshipGNum"), fmt::format("0/{}", tubes))
        << "the counter must show the tubes that count in the championship";
    HomeMenuUICtrl::Instance().championshipPosInGs = Vec3(0);
    Levels().ExitModel(LevelExit::Home, false);
    EXPECT_TRUE(Screen().RunUntil([&] { return Screen().IsShown("objChampionFlag"); }))
        << "the crown must fly to its place";
    Screen().Run(1);
    EXPECT_FALSE(Screen().IsShown("objChampionFlag"));
    // The cast is unchecked and relies on the flag set above. The reference is used up to the end
    // of the test, so the contest object has to stay the same across the visits.
    auto& championship = static_cast<ChampionshipCtrl&>(*Contest::Current());
    // Six levels bring more than 20 points, because a championship counts tubes and not levels.
    EXPECT_GT(championship.Player().racePro, 20);
    EXPECT_EQ(championship.Player().raceRank, 1);
    UIModule::Open("ChampionshipProShowUI");
    Screen().Run(1);
    EXPECT_TRUE(Screen().IsShown("ChampionshipProShowUI/btnOK"));

    // Taken before the day runs out, as the prize is paid only once the time is over.
    const int coins = Coins();
    Clock::Advance(day);
    Screen().Run(2);
    EXPECT_FALSE(championship.IsInActivity());
    EXPECT_FALSE(Screen().IsShown("ChampionshipProShowUI")) << "the screen must close when the time is over";
    Visit();
    ASSERT_TRUE(ComesUp("RaceCompleSucUI"));
    EXPECT_EQ(Coins(), coins + Setting().ChampionshipReward[0]);
    Press("RaceCompleSucUI/btnOK");
    WinLevels(2);
    // Time alone is not enough: after 13 hours and two wins nothing is announced, and the third
    // win brings the next championship.
    Clock::Advance(13 * hour);
    Visit();
    EXPECT_EQ(championship.CurShowTimeCount(), 0) << "the next championship needs more levels first";
    WinLevel();
    EXPECT_GT(championship.CurShowTimeCount(), 0);
}

TEST_F(Races, ThePlayerLeadsAtADrawButNotAtTheFinish) {
    std::vector<RaceJointData> racers = {{.infoName = "a;A", .racePro = 3}, {.infoName = "b;B", .racePro = 5}};
    racers.push_back({.racePro = 3, .isPlayer = true});
    // The finish is at 5. With 3 points each the player is put before A and comes second behind B;
    // with 5 points each B has already finished, so the player stays second.
    RankRacers(racers, 5);
    EXPECT_TRUE(racers[1].isPlayer);
    racers[1].racePro = 5;
    RankRacers(racers, 5);
    EXPECT_TRUE(racers[1].isPlayer);
    // The third field is the progress; a text with only two fields gives no rival.
    EXPECT_EQ(ReadRival("head;Fern;2;8")->racePro, 2);
    EXPECT_FALSE(ReadRival("head;Fern"));
}

}  // namespace
}  // namespace watersort

#include "common/start/game_start.h"
#include "common/tables/table.h"
#include "engine/core/clock.h"
#include "tests/watersort/side_boards.h"
#include "watersort/base/sound/audio_special_deal.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/dailies/dairly_level_control.h"
#include "watersort/player/items/purse.h"
#include "watersort/start/game_start.h"
#include "watersort/start/tables.h"

namespace watersort {
namespace {

/// Another row of switches is in force, with the daily run in place of the flower.
class OtherGameStart : public GameStart {
    bool ReadTables() override {
        if (!watersort::ReadTables()) return false;
        constexpr int inForce = 2001, other = 2002;
        ConfigTable<ProcessDyConfig>& rows = TableOf<ProcessDyConfig>();
        ProcessDyConfig row = *rows.Find(other);
        row.ProcessID = inForce;
        row.isOpenDairlyModel = 1;
        row.isOpenNEveryChall = 0;
        *rows.Find(inForce) = row;
        ProcessControl::Instance().InitChannelData();
        return true;
    }
};

/// Ways to play that the usual switches replace by others.
class OtherModes : public SideBoards {
protected:
    OtherModes() {
        build = [] {
            constexpr int gameId = 3001;
            BuildGame<OtherGameStart, AudioSpecialDeal>(gameName, gameId);
        };
    }
};

TEST_F(OtherModes, TheDailyRunComesAfterItsPauseAndKeepsItsBoxes) {
    Start(2);
    ASSERT_TRUE(IsAnnounced("DairlyModelUnlockPopUI/btnOK", 22, LevelModelType::DairlyChallLevel));
    DismissGreeting(game->driver);
    ASSERT_TRUE(TapTo("btnDairlyModel", "DairlyChallLevelUI/btnOK"));
    Clock::Advance(Setting().DailyLevelFirstReTime);
    for (int level = 1; level <= Setting().DailyLevelNum; ++level) {
        ASSERT_TRUE(Shows("DairlyChallLevelUI/btnStart")) << level;
        ASSERT_TRUE(game->TapUntil("DairlyChallLevelUI/btnStart", [&] { return game->IsReady(); })) << level;
        if (level == 1) ASSERT_NO_FATAL_FAILURE(Interrupt());
        const int coins = Purse::CurCoinNum();
        ASSERT_TRUE(game->Win()) << level;
        if (level == 1) Kill();
        ASSERT_TRUE(Shows("GameSettle_DairlyModeUI")) << level;
        EXPECT_EQ(Purse::CurCoinNum(), coins + LevelControl::Instance().CurPassLvCoin());
        ASSERT_TRUE(TapTo("GameSettle_DairlyModeUI/btnNext", "HomeMenuUI/btnStart")) << level;
    }
    ASSERT_TRUE(Shows("DairlyChallLevelUI/btnOK"));
    DairlyLevelControl& run = DairlyLevelControl::Instance();
    const int box = run.Stages().front();
    EXPECT_TRUE(run.IsWaiting(box));
    ASSERT_TRUE(
        game->TapUntil("DairlyChallLevelUI/btnOK", [&] { return !game->driver.IsShown("DairlyChallLevelUI"); }));
    EXPECT_EQ(run.Refresh(), DairlyState::Pre);
    EXPECT_FALSE(run.IsReached(box)) << "new levels";
}

}  // namespace
}  // namespace watersort

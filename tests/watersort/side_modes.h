#pragma once
#include "common/start/game_start_base.h"
#include "common/tables/table.h"
#include "engine/core/clock.h"
#include "engine/platform/temporary_folder.h"
#include "framework/data/data_manager_pool.h"
#include "tests/watersort/game.h"
#include "watersort/base/sound/audio_special_deal.h"
#include "watersort/extras/day_reward/day_reward_data.h"
#include "watersort/extras/drops/endgame_level_control.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"
#include "watersort/player/items/purse.h"
#include "watersort/start/game_start.h"
#include "watersort/start/tables.h"

#include <algorithm>
#include <filesystem>
#include <memory>
#include <ranges>

namespace watersort {

/// Plays side modes from home to their end and back, with a player who has reached the levels that unlock them.
class SideModes : public testing::Test {
protected:
    void Start(int level = 0) {
        game.reset();
        game = std::make_unique<Game>(level, folder, true, Driver::Options().time, build);
    }
    /// Goes home with that level as the next one. The player already knows all side modes except `unknown`.
    void GoHome(int level, LevelModelType unknown = LevelModelType::None) {
        for (const auto& [type, name] : NamesOf(LevelModelType())) {
            auto* mode = dynamic_cast<SideMode*>(LevelControl::Instance().Mode(type));
            if (mode && type != unknown) mode->Unlock();
        }
        if (unknown != LevelModelType::StickLevel) StickLevelControl::Instance().EndGuide();
        if (unknown != LevelModelType::EndgameLevel) EndgameLevelControl::Instance().EndGuide();
        if (unknown != LevelModelType::TrophyChallLevel) TrophyLevelCtrl::Instance().EndGuide();
        LevelData& data = LevelControl::Instance().Data();
        data.curleveIndex = data.curMaxLevelIndex = level;
        data.isAlreadyUnlockPassLv = true;
        data.isFirstUnlockQucikPass = false;  // the quick finish is not introduced
        LevelControl::Instance().CheckModelUnlocks();
        LevelControl::Instance().ExitModel(LevelExit::Home);
        ASSERT_TRUE(Shows("HomeMenuUI/btnStart"));
    }
    /// Goes home up to twelve times, until that pop-up is shown there.
    bool GoHomeUntilShown(std::string_view popUp, int level, LevelModelType unknown = LevelModelType::None) {
        return std::ranges::any_of(std::views::iota(0, 12), [&](int) {
            if (!LevelControl::Instance().CurMode()) LevelControl::Instance().PlayLevel(level);
            if (!game->driver.RunUntil([&] { return game->IsReady(); })) return false;
            GoHome(level, unknown);
            DataManagerPool::Of<EvDayRewardMgr>().data.TakeToday();
            for (game->driver.Run(3); !game->driver.IsShown(popUp); game->driver.Run(1)) {
                // These offers return until the player answers them.
                for (const std::string_view offer : {"btnFindKey", "btnLoseKey", "RaceStartUI/btnStart"})
                    if (game->driver.IsShown(offer)) game->driver.Tap(offer);
                if (!CloseInFront()) return false;
            }
            return true;
        });
    }
    /// Waits at home until a mode is announced, and confirms the announcement.
    bool IsAnnounced(std::string_view popUp, int level, LevelModelType mode) {
        return GoHomeUntilShown(popUp, level, mode) && game->driver.Tap(popUp) &&
               game->driver.RunUntil([&] { return !game->driver.IsShown(popUp); });
    }
    /// Waits until a widget is shown, and closes ads and pop-ups at home that come first.
    bool Shows(std::string_view name) {
        return game->driver.RunUntil(
            [&] {
                if (game->driver.IsShown("HostInterstitial/btnClose")) game->driver.Tap("HostInterstitial/btnClose");
                if (!game->driver.IsShown(name) && HomePopUps::Instance().IsShowing()) {
                    game->driver.Run(1);
                    if (!game->driver.IsShown(name)) CloseInFront();
                }
                return game->driver.IsShown(name);
            },
            20);
    }
    /// Waits until the level has opened and shows that button beside its settings.
    bool IsIn(std::string_view door) {
        game->driver.Run(1);
        return game->driver.RunUntil([&] { return game->IsReady() && game->driver.IsShown(door); });
    }
    bool TapTo(std::string_view button, std::string_view goal) {
        if (!Shows(button)) return false;
        game->driver.Run(.5);
        return game->TapUntil(button, [&] { return game->driver.IsShown(goal); });
    }
    /// Ends the game without a warning, and starts it again with the files that are on the disk at this moment.
    void Kill() {
        const std::filesystem::path next = folder.string() + "+";
        CopyPlayerFiles(game->driver, next);
        folder = next;
        Start();
    }
    /// Pours once, kills the game, and expects the same board after the next start.
    void Interrupt() {
        game->Pour(*FirstUsefulMove(game->Board().Tubes()));
        const std::vector<Tube> board = game->Board().Tubes();
        const LevelModelType mode = LevelControl::Instance().CurLevelModelType;
        Kill();
        ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
        EXPECT_EQ(LevelControl::Instance().CurLevelModelType, mode);
        EXPECT_EQ(game->Board().Tubes(), board);
    }

    /// Uses up the pours and presses "Again", which must deal the same board.
    void LoseAndTryAgain() {
        const LevelControl& levels = LevelControl::Instance();
        const LevelModelType mode = levels.CurLevelModelType;
        const std::vector<Tube> board = game->Board().Tubes();
        LevelControl::Instance().GameRelive();
        ASSERT_TRUE(TapTo("GameReliveUI/btnExit", "GameFailUI/btnRestart"));
        ASSERT_TRUE(game->TapUntil("GameFailUI/btnRestart",
                                   [&] { return !game->driver.IsShown("GameFailUI") && game->IsReady(); }));
        EXPECT_EQ(levels.CurLevelModelType, mode);
        EXPECT_EQ(game->Board().Tubes(), board);
    }

    const TemporaryFolder device;
    std::filesystem::path folder = std::filesystem::path(device.path) / "first";
    std::function<void()> build = BuildMainScene;
    std::unique_ptr<Game> game;
};

/// Starts the game with another row of feature switches, in which the daily run replaces the flower.
class AlternativeGameStart : public GameStart {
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

inline void BuildAlternativeScene() {
    constexpr int gameId = 3001;
    BuildGame<AlternativeGameStart, AudioSpecialDeal>(gameName, gameId);
}

/// Tests side modes that exist only with the other row of feature switches.
class AlternativeModes : public SideModes {
protected:
    AlternativeModes() { build = BuildAlternativeScene; }
};

/// Sets the clock to noon, that many days after 2026-03-01.
inline void GoToDay(int days) {
    Clock::Set(Clock::FromLocal({.tm_hour = 12, .tm_mday = 1 + days, .tm_mon = 2, .tm_year = 126}));
}

}  // namespace watersort

#pragma once
#include "engine/platform/temporary_folder.h"
#include "tests/watersort/game.h"

#include <memory>

namespace watersort {

/// Further ways to play, from home to their end and back, for a player who has come far enough.
class SideBoards : public testing::Test {
protected:
    void Start(int level = 0) {
        game.reset();
        game = std::make_unique<Game>(level, device.path);
    }
    /// Comes home with that level before him.
    void GoHome(int level) {
        LevelData& data = LevelControl::Instance().Data();
        data.curleveIndex = data.curMaxLevelIndex = level;
        LevelControl::Instance().CheckModelUnlocks();
        LevelControl::Instance().ExitModel(LevelExit::Home);
        ASSERT_TRUE(Shows("HomeMenuUI/btnStart"));
    }
    bool Shows(std::string_view name) {
        return game->driver.RunUntil([&] { return game->driver.IsShown(name); }, 20);
    }
    bool TapTo(std::string_view button, std::string_view goal) {
        return Shows(button) && game->TapUntil(button, [&] { return game->driver.IsShown(goal); });
    }
    /// Pours once, ends the game without a word, and starts it again: the same board has to be there.
    void Interrupt() {
        game->Pour(*FirstUsefulMove(game->Board().Tubes()));
        const std::vector<Tube> board = game->Board().Tubes();
        const LevelModelType mode = LevelControl::Instance().CurLevelModelType;
        Start();
        ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
        EXPECT_EQ(LevelControl::Instance().CurLevelModelType, mode);
        EXPECT_EQ(game->Board().Tubes(), board);
    }

    const TemporaryFolder device;
    std::unique_ptr<Game> game;
};

}  // namespace watersort

#pragma once
#include "common/common.h"
#include "engine/core/session.h"
#include "engine/core/task.h"

#include <string>
#include <string_view>
#include <vector>

namespace common {

struct Game {
    std::string_view room;  ///< its folder, here and in the content
    std::string_view name;  ///< in folders, saves, reports and at the platform
    /// Enters its room of the content and lists its screens, components and save managers, and "MineGameMain", the
    /// scene from which it starts. Called each time the game begins.
    void (*registerGame)();
};

/// The games of the application and the way between them. What a game has listed is gone when it ends, and between two
/// games nothing of the framework runs:
///
///     GameFrameEntry::StartGame("Proj_Orvo");   // into another game
///     GameFrameEntry::BackToGameGameMenu();     // out to the garden, where one is chosen
class Games : public Tracked, public Single<Games> {
public:
    static constexpr std::string_view menuScene = "MenuScene";

    Games();

    void Add(const Game& game) { games.push_back(game); }
    const std::vector<Game>& All() const { return games; }
    /// By its name or its room; none when there is no such game.
    const Game* Find(std::string_view name) const;
    /// Without a cover, for the start of the application. One that can't begin leads to the garden, which says so.
    void Begin(const Game& game);
    /// The garden, also for the start of the application.
    void OpenMenu();

private:
    /// The scene through which every change leads.
    void LeaveGame();
    Task<> GoOn();
    Task<> Settle();
    /// The platform's wish counts while no game runs.
    void OnPlatformStart(const std::string& name);

    std::vector<Game> games;
    bool isGameRunning = false;
    TaskScope tasks, settling;
};

}  // namespace common

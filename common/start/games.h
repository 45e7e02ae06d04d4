#pragma once
#include "common/common.h"
#include "engine/core/session.h"
#include "engine/core/task.h"

#include <string>
#include <string_view>
#include <vector>

namespace common {

struct Game {
    std::string_view room;  ///< name of its folder, in the code and in the content
    std::string_view name;  ///< identifies the game in folders, saves, reports and on the platform
    /// Opens the game's content and registers its screens, components, save managers and "MineGameMain", the scene from
    /// which it starts. Called each time the game begins.
    void (*registerGame)();
};

/// The games of the application, and the changes between them. Everything that a game has registered is removed when it
/// ends, and nothing of the framework runs between two games:
///
///     GameFrameEntry::StartGame("Proj_Orvo");   // into another game
///     GameFrameEntry::BackToGameGameMenu();     // out to the garden, where a game is chosen
class Games : public Tracked, public Single<Games> {
public:
    static constexpr std::string_view menuScene = "MenuScene";

    Games();

    void Add(const Game& game) { games.push_back(game); }
    const std::vector<Game>& All() const { return games; }
    /// Finds a game by its name or its folder. Returns nullptr if there is none.
    const Game* Find(std::string_view name) const;
    /// Starts a game immediately, without a transition. If its files are damaged, the menu opens instead and says so.
    void Begin(const Game& game);
    /// Opens the menu in which the player chooses a game.
    void OpenMenu();

private:
    /// Ends the running game, and then starts the next one or opens the menu. Called in the scene that is loaded
    /// between two games.
    void LeaveGame();
    Task<> GoOn();
    Task<> Settle();
    /// Starts the game that the platform asks for, unless another one is running.
    void OnPlatformStart(const std::string& name);
    /// Saves the user variables in the garden. A game saves them itself, together with the rest of its data.
    void OnFocus(bool isFocused);

    std::vector<Game> games;
    bool isGameRunning = false;
    TaskScope tasks, settling;
};

}  // namespace common

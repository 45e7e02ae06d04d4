#pragma once
#include "engine/core/session.h"
#include "framework/framework.h"

#include <string>
#include <string_view>

namespace framework {

/// Where the application keeps its files. All paths end in "/".
class GamePath : public Single<GamePath> {
public:
    /// Creates the folders for logs and for data that all games share.
    GamePath();

    std::string RootPath, LogPath, UserDataPath;

    // ---- of the running game

    std::string MineGameDataBasePath;
    std::string MineGameDataPath;  ///< folder of the logged-in player; MineGameDataBasePath without a login

    // The folder of downloaded content and that of its files. Can be used before FindMineGamePath().
    std::string PatchMainfestPath() const;
    std::string PatchAseetsPath() const { return PatchMainfestPath() + "Data/"; }

    /// Sets the paths of the running game and creates its folder. Called as soon as the game is known.
    void FindMineGamePath();
    /// Updates the paths after the game or the player has changed.
    void ReshMineGameDataPath();
    void CreateUserFolder(std::string_view user);

    /// Returns the folder of a player's files in a game. An empty `user` stands for play without an account.
    std::string UserFolder(std::string_view game, std::string_view user) const;
};

}  // namespace framework

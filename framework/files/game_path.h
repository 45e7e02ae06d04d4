#pragma once
#include "engine/core/session.h"
#include "framework/framework.h"

#include <string>
#include <string_view>

namespace framework {

/// Where the application keeps its files. All paths end in "/".
class GamePath : public Single<GamePath> {
public:
    /// Makes the folders that every game needs.
    GamePath();

    std::string RootPath, LogPath, UserDataPath;

    // ---- of the running game

    std::string MineGameDataBasePath;
    std::string MineGameDataPath;  ///< of the player who is logged in; the same as above without a login

    // What is downloaded later: its folder, and the files in that. Known before the folders are.
    std::string PatchMainfestPath() const;
    std::string PatchAseetsPath() const { return PatchMainfestPath() + "Data/"; }

    /// The game is known now: finds its folders and makes them.
    void FindMineGamePath();
    /// The game or the player has changed.
    void ReshMineGameDataPath();
    void CreateUserFolder(std::string_view user);

    /// What a player has of any game; without a name, what is played without an account.
    std::string UserFolder(std::string_view game, std::string_view user) const;
};

}  // namespace framework

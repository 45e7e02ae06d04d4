/*
 * Builds the folder paths of the application as strings below one root in the data folder. The
 * constructor fills in the shared paths, while those of the game stay at the root until
 * FindMineGamePath or ReshMineGameDataPath derives them from the game's name and the login id.
 * Both go through UserFolder, which decides whether an id may become part of a path.
 */
#include "framework/files/game_path.h"

#include "framework/files/file_manager.h"
#include "framework/log/c_log.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"

#include <algorithm>

namespace framework {

// RootPath must stay declared before the other paths: members are initialised in the order of
// their declaration, and the others are built from it.
GamePath::GamePath()
    : RootPath(Files::DataFolder() + "/LocalFile/"),
      LogPath(RootPath + "Log/"),
      UserDataPath(RootPath + "UserData/"),
      MineGameDataBasePath(RootPath),
      MineGameDataPath(RootPath) {
    FileManager::MakeFolder(LogPath);
    FileManager::MakeFolder(UserDataPath);
}

void GamePath::FindMineGamePath() {
    ReshMineGameDataPath();
    FileManager::MakeFolder(MineGameDataPath);
}

std::string GamePath::PatchMainfestPath() const {
    return RootPath + "AssetsData/" + AppSetting::Instance().MineGameName + "/";
}

// Changes only the strings; FindMineGamePath also makes the folder.
void GamePath::ReshMineGameDataPath() {
    const std::string& game = AppSetting::Instance().MineGameName;
    MineGameDataBasePath = UserFolder(game, "");
    MineGameDataPath = UserFolder(game, GlobalData::LoginUserID());
}

void GamePath::CreateUserFolder(std::string_view user) {
    if (user.empty()) return CLog::GFDefaultLog("创建用户文件夹失败，用户ID为空");
    FileManager::MakeFolder(UserFolder(AppSetting::Instance().MineGameName, user));
}

/// The id comes from outside and becomes part of a path, so only digits are accepted.
std::string GamePath::UserFolder(std::string_view game, std::string_view user) const {
    const std::string folder = fmt::format("{}{}/", RootPath, game);
    if (user.empty()) return folder;
    // For the game "Tubes", the id "42" gives "Tubes/42/" below the root, but "4a" gives "Tubes/".
    if (std::ranges::all_of(user, [](char letter) { return letter >= '0' && letter <= '9'; }))
        return fmt::format("{}{}/", folder, user);
    CLog::Error("a user id must consist of digits; this player uses the folder of players without a login");
    return folder;
}

}  // namespace framework

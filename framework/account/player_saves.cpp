/*
 * Keeps an index of one player's saves in all games, with their versions, and reads and writes the
 * files behind it. The constructor builds the index from the disk; after that SetVersions changes
 * it in memory and in the version files together. Take stores a batch of saves and then hands
 * their versions to SetVersions. Keys have the form "game.dataKey", and the methods that split
 * them rely on the dot.
 */
#include "framework/account/player_saves.h"

#include "engine/core/json.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/files/local_file_store.h"
#include "framework/log/c_log.h"
#include "framework/tools/file_path_helper.h"

#include <algorithm>
#include <utility>

namespace framework {

/// A row of the version file.
struct GameDataVersion {
    std::string dataKey;
    int versionNumber = PlayerSaves::None;
};
DESCRIBE(GameDataVersion, dataKey, versionNumber)

namespace {
constexpr std::string_view versionFile = "GameDataVer";
}

PlayerSaves::PlayerSaves(std::string name) : player(std::move(name)) {
    const GamePath& paths = GamePath::Instance();
    for (const std::string& path : FileManager::GetAllFiles(paths.RootPath, "txt")) {
        if (path.starts_with(paths.UserDataPath) || path.starts_with(paths.LogPath)) continue;
        const auto place = Split(FilePathHelper::RemoveExName(path).substr(paths.RootPath.size()), '/');
        const std::string game(place.front()), dataKey(place.back());
        // Only the first and last parts of the path were used, so the path is rebuilt and
        // compared. Files in other folders, such as another player's, drop out here.
        if (path != PathOf(game, dataKey)) continue;
        // The order of the files doesn't matter: ReadVersions overwrites None, while try_emplace
        // leaves a version that was already read.
        dataKey == versionFile ? ReadVersions(game) : void(versions.try_emplace(game + "." + dataKey, None));
    }
}

void PlayerSaves::ReadVersions(const std::string& game) {
    std::vector<GameDataVersion> rows;
    const std::optional<Json> json = ParseJson(LocalFileStore::ReadGameData(PathOf(game, versionFile)));
    if (!json || !FromJson(*json, rows)) CLog::Warning("Login:用户[" + player + "] 本地为拥有版本文件");
    // A row counts even if its save file doesn't exist, so the version of a deleted save is
    // remembered.
    for (const GameDataVersion& row : rows)
        if (row.versionNumber != None) versions[game + "." + row.dataKey] = row.versionNumber;
}

std::string PlayerSaves::PathOf(std::string_view game, std::string_view dataKey) const {
    return fmt::format("{}{}.txt", GamePath::Instance().UserFolder(game, player), dataKey);
}

bool PlayerSaves::HasGameOf(const Versions& versions, std::string_view key) {
    return std::ranges::any_of(versions, [&](const auto& each) { return GameOf(each.first) == GameOf(key); });
}

int PlayerSaves::VersionOf(const std::string& key) const {
    const auto found = versions.find(key);
    return found == versions.end() ? None : found->second;
}

std::string PlayerSaves::Read(const std::string& key) const {
    const std::string_view game = GameOf(key);
    // For "Garden.LevelManager" the game has 6 characters, so the data key starts at 7, after the
    // dot.
    return LocalFileStore::ReadGameData(PathOf(game, key.substr(game.size() + 1)));
}

void PlayerSaves::SetVersions(const Versions& changed) {
    std::map<std::string_view, std::vector<GameDataVersion>> files;
    for (const auto& [key, version] : changed) {
        versions[key] = version;
        // Creates an empty list, which marks the game's version file for rewriting. The map's keys
        // are views into the strings of `changed`.
        files[GameOf(key)];
    }
    // A version file is replaced as a whole, so the game's unchanged versions must be collected
    // too or they would be lost.
    for (const auto& [key, version] : versions)
        if (const auto file = files.find(GameOf(key)); file != files.end())
            file->second.push_back({key.substr(file->first.size() + 1), version});
    for (const auto& [game, rows] : files) LocalFileStore::SaveGameData(PathOf(game, versionFile), ToJson(rows).dump());
}

void PlayerSaves::Take(const std::map<std::string, Save>& saves) {
    Versions taken;
    for (const auto& [key, save] : saves) {
        const std::string_view game = GameOf(key);
        const std::string path = PathOf(game, key.substr(game.size() + 1));
        save.text.empty() ? FileManager::DelFile(path) : LocalFileStore::SaveGameData(path, save.text);
        // A deleted save still records its version. None leaves the version known so far
        // untouched.
        if (save.version != None) taken[key] = save.version;
    }
    SetVersions(taken);
}

}  // namespace framework

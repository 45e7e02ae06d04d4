#pragma once
#include "framework/framework.h"

#include <map>
#include <string>
#include <string_view>

namespace framework {

/// The saves of one player on this device, for all games, by their keys at the account service: "Garden.LevelManager".
/// Each has a version; the higher one is the newer save. The versions of a game are in a file beside its saves.
class PlayerSaves {
public:
    using Versions = std::map<std::string, int>;
    static constexpr int None = -1;              ///< no known version; older than any at the service
    static constexpr int Lost = -1'000'000'000;  ///< a lost save; older than any at the service even when saved again

    struct Save {
        std::string text;  ///< empty if the save was deleted
        int version = None;
    };

    PlayerSaves() = default;
    /// Finds a player's saves on this device. An empty name stands for play without an account.
    explicit PlayerSaves(std::string player);

    static std::string_view GameOf(std::string_view key) { return key.substr(0, key.find('.')); }
    /// Returns true if `versions` contains any save of the game to which the key belongs.
    static bool HasGameOf(const Versions& versions, std::string_view key);

    const std::string& Player() const { return player; }
    const Versions& GetVersions() const { return versions; }
    int VersionOf(const std::string& key) const;
    std::string Read(const std::string& key) const;

    void SetVersions(const Versions& changed);
    void Take(const std::map<std::string, Save>& saves);

private:
    std::string PathOf(std::string_view game, std::string_view dataKey) const;
    void ReadVersions(const std::string& game);

    std::string player;
    Versions versions;
};

}  // namespace framework

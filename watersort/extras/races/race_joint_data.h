#pragma once
#include "watersort/watersort.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// A racer in a race or a championship: the player or a generated gardener.
struct RaceJointData {
    std::string infoName;     ///< image of the head and name, as "picture;name"
    std::string imgFramName;  ///< frame around a gardener's head; the player's depends on the skins in use
    int racePro = 0;          ///< levels won; in a championship completed tubes
    int raceSp = 0;           ///< minutes that a gardener needs for each step
    int raceRunTime = 0;      ///< seconds spent on the next step
    int raceRank = 0;         ///< place in the contest, from 1
    bool isPlayer = false;

    std::string_view HeadName() const { return std::string_view(infoName).substr(0, infoName.find(';')); }
    std::string_view Name() const { return std::string_view(infoName).substr(infoName.find(';') + 1); }

    /// Lets a gardener race for this many minutes, and returns how many steps were completed.
    int Run(int minutes);
};

/// Reads a gardener saved as "picture;name;progress;pace;seconds;frame". Older saves lack the last two fields. Returns
/// nothing if the text is damaged.
std::optional<RaceJointData> ReadRival(std::string_view text);
std::string WriteRival(const RaceJointData& rival);

/// Sorts the racers, the leader first, and numbers their places. With equal progress the player is ahead of the others,
/// except at the finish, where the racer who arrived first stays ahead.
void RankRacers(std::vector<RaceJointData>& racers, int finish);

}  // namespace watersort

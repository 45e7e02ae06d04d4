#pragma once
#include "watersort/watersort.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// Somebody who takes part in a race or a championship.
struct RaceJointData {
    std::string infoName;     ///< "picture of the head;name"
    std::string imgFramName;  ///< of a generated gardener; the player shows what he wears
    int racePro = 0;          ///< levels; in a championship completed tubes
    int raceSp = 0;           ///< minutes that a generated gardener needs for the next step
    int raceRunTime = 0;      ///< seconds towards it
    int raceRank = 0;         ///< 1 leads
    bool isPlayer = false;

    std::string_view HeadName() const { return std::string_view(infoName).substr(0, infoName.find(';')); }
    std::string_view Name() const { return std::string_view(infoName).substr(infoName.find(';') + 1); }

    /// Lets so many minutes pass. Tells how many steps he has made in them.
    int Run(int minutes);
};

/// A gardener as he is saved: "picture;name;progress;pace;seconds;frame". Older ones lack the last two. None for what
/// is damaged.
std::optional<RaceJointData> ReadRival(std::string_view text);
std::string WriteRival(const RaceJointData& rival);

/// Puts the leader first and numbers the places. At a draw the player goes before the others; only at the finish the
/// one who has arrived first stays in front.
void RankRacers(std::vector<RaceJointData>& racers, int finish);

}  // namespace watersort

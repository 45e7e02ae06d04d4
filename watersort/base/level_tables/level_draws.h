#pragma once
#include "watersort/base/level_tables/level_config.h"

#include <map>
#include <vector>

namespace watersort {

// These functions choose levels from a table for a mode.

/// Returns the ids of all levels whose difficulty is in `grades`, except those in `leftOut`, in random order.
std::vector<int> GetEveryChallRandomLevelList(const LevelTable& levels, const std::vector<int>& grades,
                                              const std::vector<int>& leftOut);

/// Returns the ids of up to `perGrade` random levels of each difficulty, by difficulty.
std::map<int, std::vector<int>> RandomListTemp(const LevelTable& levels, int perGrade);

/// The levels of endless runs, grouped by their use. A level can be in several groups.
struct EndlessLevels {
    std::vector<const LevelConfig*> init;  ///< levels with which a run can begin
    std::vector<const LevelConfig*> fiveUnits;
    std::vector<const LevelConfig*> normal;
};
/// Groups the levels of a table for endless runs. Each run begins with a board of `initTubes` tubes that hold
/// `initUnits` units each.
EndlessLevels ClassifyEndlessLevelConfig(const LevelTable& levels, int initTubes, int initUnits);

}  // namespace watersort

#pragma once
#include "watersort/base/level_tables/level_config.h"

#include <map>
#include <vector>

namespace watersort {

// Levels that modes draw from a table.

/// The levels of these grades without those that are left out, mixed.
std::vector<int> GetEveryChallRandomLevelList(const LevelTable& levels, const std::vector<int>& grades,
                                              const std::vector<int>& leftOut);

/// Up to so many different levels of each grade. They are taken from the end.
std::map<int, std::vector<int>> RandomListTemp(const LevelTable& levels, int perGrade);

/// The levels of endless runs by their use; one may have two.
struct EndlessLevels {
    std::vector<const LevelConfig*> init;  ///< a run may begin with them
    std::vector<const LevelConfig*> fiveUnits;
    std::vector<const LevelConfig*> normal;
};
/// A run begins with boards of that many tubes and units.
EndlessLevels ClassifyEndlessLevelConfig(const LevelTable& levels, int initTubes, int initUnits);

}  // namespace watersort

/*
 * Selects levels from a table by difficulty, kind or size, for random draws and for endless
 * boards.
 */
#include "watersort/base/level_tables/level_draws.h"

#include "framework/tools/random_helper.h"
#include "watersort/base/tools/lists.h"

namespace watersort {

std::vector<int> GetEveryChallRandomLevelList(const LevelTable& levels, const std::vector<int>& grades,
                                              const std::vector<int>& leftOut) {
    std::vector<int> found;
    for (const auto& [id, level] : levels)
        if (Has(grades, level.levelDiffId) && !Has(leftOut, id)) found.push_back(id);
    // The ids were collected in ascending order, so without this step the list would be the same
    // each time.
    RandomHelper::Shuffle(found);
    return found;
}

std::map<int, std::vector<int>> RandomListTemp(const LevelTable& levels, int perGrade) {
    std::map<int, std::vector<int>> grades;
    for (const auto& [id, level] : levels) grades[level.levelDiffId].push_back(id);
    // Each grade is drawn from separately. Grades without a level in the table have no entry in
    // the result.
    for (auto& [grade, ids] : grades) ids = RandomHelper::RandomGetNum(std::move(ids), perGrade);
    return grades;
}

// The lists point into `levels`, so they must not be used after the table is cleared or destroyed.
EndlessLevels ClassifyEndlessLevelConfig(const LevelTable& levels, int initTubes, int initUnits) {
    EndlessLevels classes;
    for (const auto& [id, level] : levels) {
        (level.Difficult == int(DiffType::FifWater) ? classes.fiveUnits : classes.normal).push_back(&level);
        // Independent of the choice above: a level that fits the initial board is in two lists.
        if (int(level.waters.size()) == initTubes && level.cupWaterNum == initUnits) classes.init.push_back(&level);
    }
    return classes;
}

}  // namespace watersort

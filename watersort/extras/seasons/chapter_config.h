#pragma once
#include "engine/core/describe.h"
#include "watersort/base/level_tables/level_config.h"

#include <string>
#include <vector>

namespace watersort {

/// A season: chapters that are open for some weeks.
struct OnlineLvActivityConfig {
    int id = 0;
    std::string nameLangKey;
    int iconIndex = 0;
    std::vector<int> chapterIDs;
    std::string ActivityPreData, ActivityStartData, ActivityEndData;  ///< when it is announced, begins and ends

    int UniqueID() const { return id; }
};
DESCRIBE(OnlineLvActivityConfig, id, nameLangKey, iconIndex, chapterIDs, ActivityPreData, ActivityStartData,
         ActivityEndData)

/// A chapter: levels that uncover a picture piece by piece.
struct OnlineLvChapterConfig {
    int ID = 0;
    std::string nameLangKey;
    int levelNum = 0;
    watersort::DiffType DiffType = watersort::DiffType::Plain;
    std::string levelWeight;  ///< weight of each grade of levels, as "1/50_2/50"
    int showTexNameIndex = 0;

    int UniqueID() const { return ID; }
};
DESCRIBE(OnlineLvChapterConfig, ID, nameLangKey, levelNum, DiffType, levelWeight, showTexNameIndex)

}  // namespace watersort

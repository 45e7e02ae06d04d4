#pragma once
#include "engine/core/describe.h"
#include "watersort/base/level_tables/level_config.h"

#include <string>
#include <vector>

namespace watersort {

/// Table row: a season, which is an event of some weeks. Each of its chapters is a picture to uncover.
struct OnlineLvActivityConfig {
    int id = 0;
    std::string nameLangKey;
    int iconIndex = 0;
    std::vector<int> chapterIDs;
    std::string ActivityPreData, ActivityStartData, ActivityEndData;  ///< dates of the announcement, start and end

    int UniqueID() const { return id; }
};
DESCRIBE(OnlineLvActivityConfig, id, nameLangKey, iconIndex, chapterIDs, ActivityPreData, ActivityStartData,
         ActivityEndData)

/// Table row: a chapter of a season, whose levels uncover a picture piece by piece.
struct OnlineLvChapterConfig {
    int ID = 0;
    std::string nameLangKey;
    int levelNum = 0;
    watersort::DiffType DiffType = watersort::DiffType::Plain;
    std::string levelWeight;  ///< grades of levels with their probability weights, like "1/50_2/50"
    int showTexNameIndex = 0;

    int UniqueID() const { return ID; }
};
DESCRIBE(OnlineLvChapterConfig, ID, nameLangKey, levelNum, DiffType, levelWeight, showTexNameIndex)

}  // namespace watersort

#pragma once
#include "watersort/extras/seasons/chapter_config.h"

#include <vector>

namespace watersort {

/// A level of a season. `cirParam` tells how many times one of its kind has been dealt again: other colours each time.
struct SeasonLevel {
    int levelIndex = 0;  ///< its row in the table
    int cirParam = 0;
    bool isDone = false;
};
DESCRIBE(SeasonLevel, levelIndex, cirParam, isDone)

/// How often levels of one kind and grade were dealt again.
struct SeasonRepeats {
    int diffType = 0;
    int levelDiff = 0;
    int cirParam = 0;
};
DESCRIBE(SeasonRepeats, diffType, levelDiff, cirParam)

/// The levels for the pieces of all pictures, chapter by chapter. `played` are rows that the player has won before.
std::vector<SeasonLevel> SelectChapterLevels(const LevelTable& levels,
                                             const std::vector<const OnlineLvChapterConfig*>& chapters,
                                             const std::vector<int>& played, std::vector<SeasonRepeats>& repeats);

}  // namespace watersort

#pragma once
#include "watersort/base/tools/str_data_parser.h"
#include "watersort/extras/seasons/chapter_config.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// A level of a season, saved as "levelIndex/cirParam", like "12/0". `cirParam` is 0 for a new level. For a repeated
/// one it counts the repetitions of this kind and grade, and changes the colours.
struct SeasonLevel {
    int levelIndex = 0;  ///< row of the level in the table
    int cirParam = 0;
};
std::string WriteSeasonLevel(const SeasonLevel& level);
SeasonLevel ReadSeasonLevel(std::string_view text);

/// Counts how often levels were repeated, by kind of board and grade. Saved as "5-101/0-102/2": a kind, and its grades
/// with their counts.
class CirParamRecordInfo : public StrDataParser<DiffType, std::map<int, int>> {
public:
    CirParamRecordInfo(std::vector<std::string>& saved, const LevelTable& levels);

    /// Counts another repeated level of this kind and grade, and returns their number.
    int AddLevelDiffCirParam(DiffType kind, int levelDiff);

private:
    void ReadDataInfos() override;
    void SaveDataInfos() override;

    const LevelTable& levels;
};

/// Chooses random levels for the puzzle pieces of a season, chapter by chapter. Rows in `played`, which the player has
/// won in any season, count as repeated.
std::vector<SeasonLevel> SelectChapterLevels(const LevelTable& levels,
                                             const std::vector<const OnlineLvChapterConfig*>& chapters,
                                             const std::vector<int>& played, CirParamRecordInfo& repeats);

}  // namespace watersort

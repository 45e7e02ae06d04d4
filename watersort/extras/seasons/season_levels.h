#pragma once
#include "watersort/base/tools/str_data_parser.h"
#include "watersort/extras/seasons/chapter_config.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// A level of a season, saved as "12/0". `cirParam` is 0 for a new level. For a repeated one it counts the repetitions
/// of this kind and grade, and changes the colours.
struct SeasonLevel {
    int levelIndex = 0;  ///< its row in the table
    int cirParam = 0;
};
std::string WriteSeasonLevel(const SeasonLevel& level);
SeasonLevel ReadSeasonLevel(std::string_view text);

/// Counts how often levels were repeated, by kind of board and grade. Saved as "5-101/0-102/2": a kind, and its grades
/// with their counts.
class CirParamRecordInfo : public StrDataParser<DiffType, std::map<int, int>> {
public:
    CirParamRecordInfo(std::vector<std::string>& saved, const LevelTable& levels);

    /// Counts another repetition and returns the new number.
    int AddLevelDiffCirParam(DiffType kind, int levelDiff);

private:
    void ReadDataInfos() override;
    void SaveDataInfos() override;

    const LevelTable& levels;
};

/// Chooses the levels for the pieces of all pictures, chapter by chapter. `played` are the rows that the player has won
/// in any season.
std::vector<SeasonLevel> SelectChapterLevels(const LevelTable& levels,
                                             const std::vector<const OnlineLvChapterConfig*>& chapters,
                                             const std::vector<int>& played, CirParamRecordInfo& repeats);

}  // namespace watersort

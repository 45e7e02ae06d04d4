#pragma once
#include "watersort/base/tools/str_data_parser.h"
#include "watersort/extras/seasons/chapter_config.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// A level of a season, saved as "12/0". `cirParam` tells how many times one of its kind has been dealt again: other
/// colours each time.
struct SeasonLevel {
    int levelIndex = 0;  ///< its row in the table
    int cirParam = 0;
};
std::string WriteSeasonLevel(const SeasonLevel& level);
SeasonLevel ReadSeasonLevel(std::string_view text);

/// How often levels of each grade were dealt again. Saved for each kind of board as "5-101/0-102/2".
class CirParamRecordInfo : public StrDataParser<DiffType, std::map<int, int>> {
public:
    CirParamRecordInfo(std::vector<std::string>& saved, const LevelTable& levels);

    /// Once more. Tells the new number.
    int AddLevelDiffCirParam(DiffType kind, int levelDiff);

private:
    void ReadDataInfos() override;
    void SaveDataInfos() override;

    const LevelTable& levels;
};

/// The levels for the pieces of all pictures, chapter by chapter. `played` are rows that the player has won before.
std::vector<SeasonLevel> SelectChapterLevels(const LevelTable& levels,
                                             const std::vector<const OnlineLvChapterConfig*>& chapters,
                                             const std::vector<int>& played, CirParamRecordInfo& repeats);

}  // namespace watersort

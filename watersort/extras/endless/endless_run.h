#pragma once
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/level_tables/level_draws.h"

#include <string>
#include <vector>

namespace watersort {

/// Progress of an endless run: the table rows that can still be used, and the tubes that come next.
struct EndlessRun {
    std::vector<int> curUseLevels, curUseFifLevels;  ///< unused table rows: plain, and with five units per tube
    int curUseLevelIndex = 0;                        ///< table row whose tubes are coming; 0 before the first one
    std::vector<int> curAlreadyUseLevelIndex;        ///< table rows used before the current one
    int curVirtualLevelIndex = 1;                    ///< number of the current table row in the run, from 1
    std::vector<std::string> nextLevelDatas;         ///< tubes of the current row that are still to come
    int nextLevelCupInitNum = 0;                     ///< how many tubes the current row had at first
    bool isMask = false;                             ///< whether the tubes of the current row hide their colours
    int culComCups = 0;                              ///< number of tubes completed in the run
    int curCulSavePortCoin = 0;                      ///< coins for the coin jar, from all rows used up so far
};

/// Supplies an endless run with tubes from the level table. The first row is the whole starting board. The tubes of
/// further rows replace completed tubes one by one.
class EndlessTubeSupply {
public:
    /// A rule for choosing the next table row: up to board number `lastBoard` of the run, rows without `colour` are
    /// preferred.
    struct ColourRule {
        int lastBoard = 0;
        std::string colour;
    };
    /// Reads colour rules from lines like "6_13": up to board 6, rows without colour 13 are preferred.
    static std::vector<ColourRule> ReadRules(const std::vector<std::string>& lines);

    EndlessTubeSupply(const LevelTable& levels, EndlessRun& run, bool hasFiveUnits, std::vector<ColourRule> rules);

    /// Starts a run and returns its first board, or nullptr if the table is empty.
    const LevelConfig* Begin();
    /// Returns the tube that replaces a completed one. If possible, the player can pour from it immediately.
    Tube Next(const std::vector<Tube>& board);
    /// Takes back a tube after an undone step, so that it comes next again.
    void TakeBack(const Tube& tube);

private:
    const LevelConfig* ChooseLevel();
    void RefillLevels();
    int PickPlace(const std::vector<int>& ids) const;
    bool Avoids(int id, const std::string& colour) const;
    bool IsFiveUnitsDue() const;
    void ChooseMask();
    size_t PickFitting(const std::vector<Tube>& board) const;
    Tube Read(const std::string& text) const;

    const LevelTable& levels;
    EndlessRun& run;
    EndlessLevels kinds;
    const bool hasFiveUnits;
    const std::vector<ColourRule> rules;
};

}  // namespace watersort

#pragma once
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/level_tables/level_draws.h"

#include <string>
#include <vector>

namespace watersort {

/// Progress of an endless run: the table rows that can still be used, and the tubes that come next.
struct EndlessRun {
    std::vector<int> curUseLevels, curUseFifLevels;  ///< unused rows: plain ones, and those with five units
    int curUseLevelIndex = 0;                        ///< the row whose tubes are coming; 0 before the first one
    std::vector<int> curAlreadyUseLevelIndex;        ///< the rows used before it
    int curVirtualLevelIndex = 1;                    ///< its number in the run, from 1
    std::vector<std::string> nextLevelDatas;         ///< its tubes that are still to come
    int nextLevelCupInitNum = 0;                     ///< how many tubes it had at first
    bool isMask = false;                             ///< its tubes hide their colours
    int culComCups = 0;                              ///< tubes that the player has completed
    int curCulSavePortCoin = 0;                      ///< coins for the jar, from all rows used up so far
};

/// Supplies an endless board with tubes. The first board is a row of the table. The tubes of further rows follow one by
/// one.
class EndlessTubeSupply {
public:
    /// Up to a certain board of the run, rows without this colour are preferred.
    struct ColourRule {
        int lastBoard = 0;
        std::string colour;
    };
    /// Reads lines like "6_13": up to board 6, rows without colour 13.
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

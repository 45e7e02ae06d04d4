#pragma once
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/level_tables/level_draws.h"

#include <string>
#include <vector>

namespace watersort {

/// How far an endless run has come: the rows of its table that are still to be used, and the tubes that will arrive
/// next.
struct EndlessRun {
    std::vector<int> curUseLevels, curUseFifLevels;  ///< plain rows, and those with five units
    int curUseLevelIndex = 0;                        ///< the row whose tubes arrive; 0 before the first one
    std::vector<int> curAlreadyUseLevelIndex;        ///< the rows before it
    int curVirtualLevelIndex = 1;                    ///< its number in the run
    std::vector<std::string> nextLevelDatas;         ///< its tubes that are still to come
    int nextLevelCupInitNum = 0;                     ///< how many they were
    bool isMask = false;                             ///< they hide their colours
    int culComCups = 0;                              ///< tubes that the player has completed
    int curCulSavePortCoin = 0;                      ///< for the jar: of the rows that are used up
};

/// Feeds an endless board. Its first board is a row of the table; the tubes of the following ones arrive one by one.
class EndlessStream {
public:
    /// Until which board a colour stays away, where there is a choice.
    struct ColourRule {
        int lastBoard = 0;
        std::string colour;
    };
    /// From lines like "6_13".
    static std::vector<ColourRule> ReadRules(const std::vector<std::string>& lines);

    EndlessStream(const LevelTable& levels, EndlessRun& run, bool hasFiveUnits, std::vector<ColourRule> rules);

    /// The board with which a run begins; none without a table.
    const LevelConfig* Begin();
    /// The tube that is to take the place of a completed one: if possible one from which the player can pour at once.
    Tube Next(const std::vector<Tube>& board);
    /// It left the board again, and is the next one to come.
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

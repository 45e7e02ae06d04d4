#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "watersort/base/board/tube_text.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// The kind of a level or chapter, with the numbers used in tables.
enum class DiffType {
    Plain = 0,
    Diff = 1,
    SuperDiff = 2,
    Mask = 3,
    MutliCups = 4,
    FifWater = 5,
    Normal = 6,
    Stick = 7,
};
constexpr NameTable<DiffType, 8> NamesOf(DiffType) {
    using enum DiffType;
    return {{{Plain, "Plain"},
             {Diff, "Diff"},
             {SuperDiff, "SuperDiff"},
             {Mask, "Mask"},
             {MutliCups, "MutliCups"},
             {FifWater, "FifWater"},
             {Normal, "Normal"},
             {Stick, "Stick"}}};
}

/// A row of a level table. Rows are shared, so a mode must copy a row before changing it.
struct LevelConfig {
    int id = 0;
    int unlockLvCon = 0;    ///< only in the mode "last drops": level of the path after which this one is unlocked
    int cpuLine = 0;        ///< number of rows in which the tubes stand
    std::vector<int> cups;  ///< number of tubes in each row
    int cupWaterNum = 4;    ///< units that a tube holds
    std::vector<std::string> waters;
    std::vector<std::string> waters_endgame;  ///< only in the mode "last drops": the tubes to play instead of `waters`
    int initStartStep = 0;
    int Difficult = 0;    ///< kind of the board, see DiffType
    int levelDiffId = 0;  ///< difficulty from 1 (gentle) to 4 (masterly); 5 is the hardest of the path
    int unlockCoinNum = 0;
    int passCoinNum = 0;
    int addCoinRat = 0;
    int savePortCoin = 0;
    int greatStepNum = 0;  ///< pours of the shortest solution
    int diffType =
        0;  ///< difficulty shown to the player: a DiffType, but in seasons a number from 0 (easy) to 3 (very hard)
    int comStepNum = 0;  ///< pours allowed beyond greatStepNum

    int UniqueID() const { return id; }
    int StepBudget() const { return comStepNum + greatStepNum; }
    /// Returns FifWater, MutliCups or Normal, the kinds that chapters and calendars distinguish.
    DiffType BoardKind() const {
        if (cupWaterNum == 5) return DiffType::FifWater;
        return Difficult == int(DiffType::MutliCups) ? DiffType::MutliCups : DiffType::Normal;
    }
    /// Returns the tubes at the start of the level, each as text.
    const std::vector<std::string>& Board() const { return waters_endgame.empty() ? waters : waters_endgame; }

    bool operator==(const LevelConfig&) const = default;
};
DESCRIBE(LevelConfig, id, unlockLvCon, cpuLine, cups, cupWaterNum, waters, waters_endgame, initStartStep, Difficult,
         levelDiffId, unlockCoinNum, passCoinNum, addCoinRat, savePortCoin, greatStepNum, diffType, comStepNum)

using LevelTable = std::map<int, LevelConfig>;

/// Reads a table from text, skipping anything before the first brace. If the text contains no rows, logs an error,
/// returns false and leaves the table unchanged, so that its old rows stay in use.
bool ReadLevelTable(std::string_view text, std::string_view name, LevelTable& table);

/// Repeats a table forever: after the last row, levels continue at row `start`, with other colours.
struct LevelCycle {
    int count = 0;  ///< rows in the table
    int start = 1;  ///< the row that follows the last one

    /// Returns the table row that a level uses, from 1 to `count`.
    int RowOf(int level) const;
    /// Returns how many times rows were repeated up to a level, or 0 if the table still has a row of its own for it.
    int NumberOf(int level) const;
};

/// Returns the table row that a level uses: after the last row, levels continue at row `cycleStart`. Returns nullptr if
/// the table is empty.
const LevelConfig* FindLevel(const LevelTable& table, int level, int cycleStart);

/// Returns the tubes of a repeated level in another order. The empty ones stay at the end.
std::vector<std::string> MixTubes(std::vector<std::string> waters, int cycle);

}  // namespace watersort

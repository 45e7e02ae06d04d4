#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "watersort/base/board/tube_text.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// What a level or a chapter is about, by the numbers of the tables.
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

/// A row of a level table. Rows are shared: a mode that changes one plays a copy.
struct LevelConfig {
    int id = 0;
    int unlockLvCon = 0;    ///< last drops: open once the player is past this level
    int cpuLine = 0;        ///< rows of tubes
    std::vector<int> cups;  ///< tubes in each row
    int cupWaterNum = 4;    ///< units that a tube holds
    std::vector<std::string> waters;
    std::vector<std::string> waters_endgame;  ///< last drops: what is played in place of `waters`
    int initStartStep = 0;
    int Difficult = 0;    ///< what is special about its board, see DiffType
    int levelDiffId = 0;  ///< grade: 1 gentle to 4 masterly; 5 is the hardest of the path
    int unlockCoinNum = 0;
    int passCoinNum = 0;
    int addCoinRat = 0;
    int savePortCoin = 0;
    int greatStepNum = 0;  ///< pours of the shortest way
    int diffType = 0;      ///< its label
    int comStepNum = 0;    ///< pours allowed beyond greatStepNum

    int UniqueID() const { return id; }
    int StepBudget() const { return comStepNum + greatStepNum; }
    /// By the size of its tubes or their number, where chapters and calendars ask for it.
    DiffType BoardKind() const {
        if (cupWaterNum == 5) return DiffType::FifWater;
        return Difficult == int(DiffType::MutliCups) ? DiffType::MutliCups : DiffType::Normal;
    }
    /// The tubes as they are played.
    const std::vector<std::string>& Board() const { return waters_endgame.empty() ? waters : waters_endgame; }

    bool operator==(const LevelConfig&) const = default;
};
DESCRIBE(LevelConfig, id, unlockLvCon, cpuLine, cups, cupWaterNum, waters, waters_endgame, initStartStep, Difficult,
         levelDiffId, unlockCoinNum, passCoinNum, addCoinRat, savePortCoin, greatStepNum, diffType, comStepNum)

using LevelTable = std::map<int, LevelConfig>;

/// Fills the table from its text; anything before the first brace is skipped. A text without rows is said once and
/// leaves the table as it was, so that its old rows go on serving.
bool ReadLevelTable(std::string_view text, std::string_view name, LevelTable& table);

/// How a table of some length goes on for ever: after its last row it starts again at a later one, in other colours.
struct LevelCycle {
    int count = 0;  ///< rows in the table
    int start = 1;  ///< the row that follows the last one

    /// The row that serves a level.
    int RowOf(int level) const;
    /// How many times the rows have come round; 0 within the table.
    int NumberOf(int level) const;
};

/// None only when the table is empty.
const LevelConfig* FindLevel(const LevelTable& table, int level, int cycleStart);

/// A repeated level has its tubes in another order; the empty ones stay at the end.
std::vector<std::string> MixTubes(std::vector<std::string> waters, int cycle);

}  // namespace watersort

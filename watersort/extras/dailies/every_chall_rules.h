#pragma once
#include "engine/core/describe.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/tools/days.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <string>
#include <vector>

namespace watersort {

/// The player's progress with the flower of the day. Only finished days count, so missed ones cost nothing. An earlier
/// date counts as another day too, so that a player whose clock was ahead doesn't have to wait.
struct FlowerDays {
    std::vector<int> curLevelDate;  ///< year, month and day of the current level
    int curRealLevelIndex = -1;     ///< table row of the current level; -1: not chosen yet
    int curLevelIndex = 1;          ///< number of the current level, counted over all rounds
    int curComLevelIndex = 0;       ///< number of the last level that was won

    std::vector<int> alreadyShowLevels;    ///< recently used table rows, which aren't chosen again for now
    std::vector<int> waitGetRewardLevels;  ///< earned boxes that aren't open yet, by their days in the round
    int maskLevelFlag = 0;                 ///< levels since the last one with hidden colours
    bool isMaskLevel = false;

    bool IsDone() const { return curComLevelIndex == curLevelIndex; }
};

/// The rules of the flower of the day, which has one level for each day. Some days of a round bring a reward box, and
/// after the last box the next round begins.
struct FlowerRules {
    explicit FlowerRules(FlowerDays& days) : days(days) {}

    /// Chooses today's level. Returns false if that has already happened.
    bool ChooseLevel(const LevelTable& levels, int reachedLevel) const;
    void Finish() const;

    /// Whether the next level is due: the current one is won, and its day is over.
    bool IsNextDue() const { return days.IsDone() && Today() != ReadDate(days.curLevelDate); }
    /// Returns the earned boxes that must be opened now, because the next day begins another round. Otherwise empty.
    std::vector<int> DueBoxes() const;
    void GoOn() const { ++days.curLevelIndex; }

    // ---- the round

    static const std::vector<int>& Stages();
    static int Length();
    /// Converts the number of a day, counted over all rounds, to its place in its round, from 1.
    static int PlaceOf(int day);
    /// Returns the number of finished days in the round. On the day after the last one, a new round begins with 0.
    int Progress() const;
    bool IsFirstRound() const;

    bool IsWaiting(int stage) const;
    /// Returns the contents of a box, also before the player has earned it.
    std::vector<ComRewardData> RewardsOf(int stage) const;
    /// Marks a box as opened. Returns false if it can't be opened.
    bool Open(int stage) const;

private:
    FlowerDays& days;
};

/// Returns the difficulty grades of the levels for a player who has reached `reachedLevel`. A line like "60_1/2" means:
/// from level 60 on, grades 1 and 2. The last line only ends the list: from its level on, the first line applies again.
std::vector<int> GradesFor(int reachedLevel, const std::vector<std::string>& lines);
/// Reads rewards like "0_0_200/4_0_2": type, ID and amount of each.
std::vector<ComRewardData> ReadRewards(std::string_view line);

}  // namespace watersort

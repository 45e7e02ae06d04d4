#pragma once
#include "engine/core/describe.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/tools/days.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <string>
#include <vector>

namespace watersort {

/// The flower of the day, as far as the player has come with it. Only finished days count: missed ones cost nothing,
/// and an earlier date is another day as well, so that who had a wrong clock doesn't wait for the next one.
struct FlowerDays {
    std::vector<int> curLevelDate;  ///< year, month and day to which the present level belongs
    int curRealLevelIndex = -1;     ///< its row; -1: none was chosen yet
    int curLevelIndex = 1;          ///< its number, of all rounds
    int curComLevelIndex = 0;       ///< that of the last finished one

    std::vector<int> alreadyShowLevels;    ///< rows that came of late
    std::vector<int> waitGetRewardLevels;  ///< boxes that wait to be opened, by their places in the round
    int maskLevelFlag = 0;                 ///< levels since one had hidden colours
    bool isMaskLevel = false;

    bool IsDone() const { return curComLevelIndex == curLevelIndex; }
};

/// The rules around it. Boxes wait at some days of a round; after the last one the next round begins.
struct FlowerRules {
    explicit FlowerRules(FlowerDays& days) : days(days) {}

    /// Today's level, once. False when it was chosen before.
    bool ChooseLevel(const LevelTable& levels, int reachedLevel) const;
    void Finish() const;

    /// The finished day is over.
    bool IsNextDue() const { return days.IsDone() && Today() != ReadDate(days.curLevelDate); }
    /// Boxes that have to be opened before the next day comes, because it begins another round.
    std::vector<int> DueBoxes() const;
    void GoOn() const { ++days.curLevelIndex; }

    // ---- the round

    static const std::vector<int>& Stages();
    static int Length();
    /// Where a day stands in its round: 1 to its length.
    static int PlaceOf(int day);
    /// Finished days of the round. The morning after its last one begins the next, at 0.
    int Progress() const;
    bool IsFirstRound() const;

    bool IsWaiting(int stage) const;
    /// What is in that box, or will be.
    std::vector<ComRewardData> RewardsOf(int stage) const;
    /// False when it was opened already.
    bool Open(int stage) const;

private:
    FlowerDays& days;
};

/// The grades of levels for a player who has come that far, from lines like "60_1/2". The last line only closes the
/// list: whoever is past it begins again.
std::vector<int> GradesFor(int reachedLevel, const std::vector<std::string>& lines);
/// From "0_0_200/4_0_2": kind, number and amount of each.
std::vector<ComRewardData> ReadRewards(std::string_view line);

}  // namespace watersort

#pragma once
#include "engine/core/describe.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/tools/days.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <string>
#include <vector>

namespace watersort {

/// The flower of the day, as far as the player has come with it. Only finished days count: missed ones cost nothing,
/// and a clock that was set back does not bring a day again.
struct FlowerDays {
    int finished = 0;            ///< days, of all rounds
    Day lastDay = 0;             ///< the last of them
    std::vector<int> openBoxes;  ///< each by the number of the day that earned it; they wait to be opened

    Day levelDay = 0;  ///< the present level belongs to it
    int level = 0;     ///< its row
    bool isMask = false;
    int daysSinceMask = 0;
    std::vector<int> recentLevels;

    /// Today's is done.
    bool IsDone() const { return Today() <= lastDay; }
};
DESCRIBE(FlowerDays, finished, lastDay, openBoxes, levelDay, level, isMask, daysSinceMask, recentLevels)

/// The rules around it. Boxes wait at some days of a round; after the last one the next round begins.
struct FlowerRules {
    explicit FlowerRules(FlowerDays& days) : days(days) {}

    /// Chooses today's level, once.
    void ChooseLevel(const LevelTable& levels, int reachedLevel) const;
    void Finish() const;

    // ---- the round

    static const std::vector<int>& Stages();
    static int Length();
    /// Where a finished day stands in its round: 1 to its length.
    static int PlaceOf(int finishedDay);
    /// Finished days of the present round. A full one is shown until the next day.
    int Progress() const;

    /// The day that earned the box which waits there; 0: none does.
    int WaitingBox(int stage) const;
    /// What is in it, or will be.
    std::vector<ComRewardData> RewardsOf(int stage) const;
    /// False when it was opened already.
    bool Open(int stage) const;

private:
    FlowerDays& days;
};

/// The grades of levels for a player who has come that far, from lines like "60_1/2".
std::vector<int> GradesFor(int reachedLevel, const std::vector<std::string>& lines);
/// From "0_0_200/4_0_2": kind, number and amount of each.
std::vector<ComRewardData> ReadRewards(std::string_view line);

}  // namespace watersort

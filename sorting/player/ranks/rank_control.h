#pragma once
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "sorting/player/ranks/rivals.h"

#include <cstdint>
#include <string>
#include <vector>

namespace sorting {

/// Table row for the ranks up to `areaValue`: how many places the player gains with a completed closet, and loses with
/// a day of absence.
struct RankSubConfig {
    int id = 0, areaValue = 0;
    std::vector<int> randValue, randDownValue;  ///< least and greatest number of places gained, and lost

    int UniqueID() const { return id; }
};
DESCRIBE(RankSubConfig, id, areaValue, randValue, randDownValue)

struct RankData {
    int playerCurRank = 0;       ///< 1 is the top
    std::string curPlayerScore;  ///< a number as text
    /// The day of the last visit: timestamps of its last and first second, in milliseconds.
    int64_t getDayLimitTimeSpam_Max = 0, getDayLimitTimeSpam_Min = 0;
};
DESCRIBE(RankData, playerCurRank, curPlayerScore, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min)

class RankManager : public RecordManager<RankData> {
public:
    RankManager() : RecordManager("RankManager") {}
};

/// Keeps the player's place in a ranking of invented gardeners. Completed closets raise it, and days of absence lower
/// it.
class RankControl : public ControlBase<RankControl>, public IControl {
public:
    void OnInit() override;

    int CurPlayerRank() const;
    void SetCurPlayerRank(int rank);
    int64_t CurPlayerScore() const;
    /// Adds the stars of a completed closet to the player's score and raises their rank. Returns both values before and
    /// after. Near the top, the returned rank before is lower than it was, so that the climb looks as long as
    /// elsewhere.
    RankRise Climb(int stars);

    /// Returns the rows of the ranking list that animates a climb, from the bottom up. `shown` rows are visible at a
    /// time.
    std::vector<RankItemData> RowsFor(const RankRise& rise, int shown) const;
    /// Returns the sprite of the flag of the player's country, or of the whole world until the country is known.
    const std::string& PlayerFlag() const { return playerCountryFlag; }

private:
    void LowerRankForDaysAway();

    std::string playerCountryFlag = "country_com";
};

}  // namespace sorting

#pragma once
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "sorting/player/ranks/rivals.h"

#include <cstdint>
#include <string>
#include <vector>

namespace sorting {

/// A band of ranks, up to areaValue: how many places the player gains with a closet, and loses with a day away.
struct RankSubConfig {
    int id = 0, areaValue = 0;
    std::vector<int> randValue, randDownValue;  ///< least and most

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

/// The player's rank among the gardeners of the world. Finished closets raise it, and days away lower it.
class RankControl : public ControlBase<RankControl>, public IControl {
public:
    void OnInit() override;

    int CurPlayerRank() const;
    void SetCurPlayerRank(int rank);
    int64_t CurPlayerScore() const;
    /// Adds the stars of a closet to the score and raises the rank. The returned climb is not shortened near the top,
    /// so that it looks as long as elsewhere.
    RankRise Climb(int stars);

    /// Returns the rows of the list that shows a climb, from the lowest. `shown` rows are visible at a time.
    std::vector<RankItemData> RowsFor(const RankRise& rise, int shown) const;
    /// Returns the flag of the player's country, or that of the whole world until the country is known.
    const std::string& PlayerFlag() const { return playerCountryFlag; }

private:
    void LowerRankForDaysAway();

    std::string playerCountryFlag = "country_com";
};

}  // namespace sorting

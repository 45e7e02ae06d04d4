#pragma once
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "sorting/player/ranks/rivals.h"

#include <cstdint>
#include <string>
#include <vector>

namespace sorting {

/// Up to a rank: how many places a closet gains, and how many a day away loses.
struct RankSubConfig {
    int id = 0, areaValue = 0;
    std::vector<int> randValue, randDownValue;  ///< least and most

    int UniqueID() const { return id; }
};
DESCRIBE(RankSubConfig, id, areaValue, randValue, randDownValue)

struct RankData {
    int playerCurRank = 0;       ///< 1 is the top
    std::string curPlayerScore;  ///< its digits
    /// The day of the last visit: its last second and its first.
    int64_t getDayLimitTimeSpam_Max = 0, getDayLimitTimeSpam_Min = 0;
};
DESCRIBE(RankData, playerCurRank, curPlayerScore, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min)

class RankManager : public RecordManager<RankData> {
public:
    RankManager() : RecordManager("RankManager") {}
};

/// The player's place among the gardeners of the world. Closets lift it, days away lower it.
class RankControl : public ControlBase<RankControl>, public IControl {
public:
    void OnInit() override;

    int CurPlayerRank() const;
    void SetCurPlayerRank(int rank);
    int64_t CurPlayerScore() const;
    /// A closet is put away, for so many stars. At the top the way seems as long as elsewhere.
    RankRise Climb(int stars);

    /// The rows of the list that shows it, from the lowest: so many are seen at a time.
    std::vector<RankItemData> Neighbours(const RankRise& rise, int shown) const;
    /// That of the whole world until the country is known.
    const std::string& PlayerFlag() const { return playerCountryFlag; }

private:
    void Drift();

    std::string playerCountryFlag = "country_com";
};

}  // namespace sorting

#pragma once
#include "framework/data/record_manager.h"
#include "watersort/player/levels/saved_board.h"

#include <cstdint>
#include <limits>
#include <vector>

namespace watersort {

/// The player's saved progress in a festival.
struct SpecialLevelData {
    static constexpr int64_t never = std::numeric_limits<int64_t>::max();

    bool isComCupLevel = false, isComBgLevel = false;  ///< whether the levels for the two skins are won
    int loadGetRewardDay = 0;                          ///< number of gifts taken, at most one per day
    int64_t getDayLimitTimeSpam_Max = never, getDayLimitTimeSpam_Min = never;  ///< the day of the last gift, in ms
    bool isHaveAutoPopNotice = false;                                          ///< the player has seen the announcement
    SavedBoard board;            ///< the unfinished board of a festival level
    std::vector<int> startDate;  ///< start date of the festival to which this data belongs
};
DESCRIBE(SpecialLevelData, isComCupLevel, isComBgLevel, loadGetRewardDay, getDayLimitTimeSpam_Max,
         getDayLimitTimeSpam_Min, isHaveAutoPopNotice, board, startDate)

class SpecialLvManager : public RecordManager<SpecialLevelData> {
public:
    using RecordManager::RecordManager;
};
class NewYearLevelManager : public SpecialLvManager {
public:
    NewYearLevelManager() : SpecialLvManager("NewYearLevelManager") {}
};
class ValentineDayLevelManager : public SpecialLvManager {
public:
    ValentineDayLevelManager() : SpecialLvManager("ValentineDayLevelManager") {}
};

}  // namespace watersort

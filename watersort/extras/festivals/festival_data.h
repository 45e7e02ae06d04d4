#pragma once
#include "framework/data/record_manager.h"
#include "watersort/player/levels/saved_board.h"

#include <cstdint>
#include <limits>
#include <vector>

namespace watersort {

/// How far the player is with a festival.
struct SpecialLevelData {
    static constexpr int64_t never = std::numeric_limits<int64_t>::max();

    bool isComCupLevel = false, isComBgLevel = false;                          ///< the levels that win its skins
    int loadGetRewardDay = 0;                                                  ///< gifts that he has had, one a visit
    int64_t getDayLimitTimeSpam_Max = never, getDayLimitTimeSpam_Min = never;  ///< the day of the last one, in ms
    bool isHaveAutoPopNotice = false;                                          ///< he has read that it is coming
    SavedBoard board;                                                          ///< while one of its levels is played
    std::vector<int> startDate;                                                ///< of the one that all this is about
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

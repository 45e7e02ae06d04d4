#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/tools/today.h"

#include <cstdint>
#include <vector>

namespace watersort {

// Saved data of the daily presents.

/// Holds the day on which the player last took the daily present, as its first and last ms. New players get none on
/// their first day.
struct EvDayRewardData {
    int64_t getDayLimitTimeSpam_Max = 0, getDayLimitTimeSpam_Min = 0;

    void TakeToday() { KeepToday(getDayLimitTimeSpam_Min, getDayLimitTimeSpam_Max); }
    bool IsTaken() const { return IsToday(getDayLimitTimeSpam_Min, getDayLimitTimeSpam_Max); }
};
DESCRIBE(EvDayRewardData, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min)

template <class Data>
class DayRewardManager : public RecordManager<Data> {
public:
    using RecordManager<Data>::RecordManager;
    void UpdateDataCallBack(const std::string& text) override {
        RecordManager<Data>::UpdateDataCallBack(text);
        if (this->data.getDayLimitTimeSpam_Max == 0) this->data.TakeToday();
    }
};

class EvDayRewardMgr : public DayRewardManager<EvDayRewardData> {
public:
    EvDayRewardMgr() : DayRewardManager("EvDayRewardMgr") {}
};

struct WheelEvDayRewardData : EvDayRewardData {
    std::vector<int> wheelRewards;  ///< IDs of the rewards on the wheel's petals, see WheelEvAwardConfig
    int isCanFreeGet = 0;           ///< number of free spins left
    int canVideoGetCount = 0;       ///< number of spins left that cost a video
    int wheelRewardTimeCount = 0;   ///< seconds for which the home screen still shows the wheel's button
    int64_t lastExitTimeSpan = 0;   ///< when wheelRewardTimeCount was last updated, in ms
};
DESCRIBE(WheelEvDayRewardData, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min, wheelRewards, isCanFreeGet,
         canVideoGetCount, wheelRewardTimeCount, lastExitTimeSpan)

class WheelEvDayRewardManager : public DayRewardManager<WheelEvDayRewardData> {
public:
    WheelEvDayRewardManager() : DayRewardManager("WheelEvDayRewardManager") {}
};

}  // namespace watersort

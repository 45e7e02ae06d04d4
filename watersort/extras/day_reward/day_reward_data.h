#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/tools/today.h"

#include <cstdint>
#include <vector>

namespace watersort {

// Saved data of the daily presents.

/// The day on which the last present was taken, in ms. New players get none on their first day.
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
    std::vector<int> wheelRewards;  ///< the rewards on its petals, by their IDs in WheelEvAwardConfig
    int isCanFreeGet = 0;           ///< free spins that are left
    int canVideoGetCount = 0;       ///< spins for a video that are left
    int wheelRewardTimeCount = 0;   ///< seconds for which home still shows the button of the wheel
    int64_t lastExitTimeSpan = 0;   ///< when they were last counted, in ms
};
DESCRIBE(WheelEvDayRewardData, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min, wheelRewards, isCanFreeGet,
         canVideoGetCount, wheelRewardTimeCount, lastExitTimeSpan)

class WheelEvDayRewardManager : public DayRewardManager<WheelEvDayRewardData> {
public:
    WheelEvDayRewardManager() : DayRewardManager("WheelEvDayRewardManager") {}
};

}  // namespace watersort

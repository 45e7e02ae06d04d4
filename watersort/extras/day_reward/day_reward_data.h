#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/tools/today.h"

#include <cstdint>
#include <vector>

namespace watersort {

// What the presents of the day save.

/// The day on which the last one was taken. On his first day a player has none.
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
    std::vector<int> wheelRewards;  ///< on its petals, by their numbers in WheelEvAwardConfig
    int isCanFreeGet = 0;           ///< free spins that are left
    int canVideoGetCount = 0;       ///< those for a video
    int wheelRewardTimeCount = 0;   ///< seconds for which home still leads to it
    int64_t lastExitTimeSpan = 0;   ///< up to when these were counted, in ms
};
DESCRIBE(WheelEvDayRewardData, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min, wheelRewards, isCanFreeGet,
         canVideoGetCount, wheelRewardTimeCount, lastExitTimeSpan)

class WheelEvDayRewardManager : public DayRewardManager<WheelEvDayRewardData> {
public:
    WheelEvDayRewardManager() : DayRewardManager("WheelEvDayRewardManager") {}
};

}  // namespace watersort

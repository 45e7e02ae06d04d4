#pragma once
#include "common/tables/table.h"
#include "framework/data/record_manager.h"
#include "parking/parking.h"

#include <string>

namespace parking {

/// A task that pays when its condition is reached within a day.
struct DayTaskConfig {
    int id = 0, condition = 0, reward = 0;
    int UniqueID() const { return id; }
};
DESCRIBE(DayTaskConfig, id, condition, reward)

struct DayTask {
    int finishLevel = 0, outCar = 0, perfectOutCar = 0;
    std::string CurDayStr;  ///< date and time of the last save
};
DESCRIBE(DayTask, finishLevel, outCar, perfectOutCar, CurDayStr)

/// Counts what the player does in a day, and pays for daily tasks. Not used: no level reports to it.
class DayTaskDataManager : public RecordManager<DayTask> {
public:
    DayTaskDataManager() : RecordManager("DayTaskDataManager") {}
    void UpdateDataCallBack(const std::string& text) override;
    void OnSave() override;

    // These count progress and return the gold that was paid: once a day, when the condition is reached.
    int FinishLevel() { return Count(&DayTask::finishLevel, 1, 1); }
    int SetOutCarNum(int count) { return Count(&DayTask::outCar, 2, count); }
    int SetPerfectOut() { return Count(&DayTask::perfectOutCar, 3, 1); }

private:
    int Count(int DayTask::* done, int task, int count);
};

}  // namespace parking

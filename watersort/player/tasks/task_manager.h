#pragma once
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// The saved progress of the tasks.
struct TaskData {
    int archPointV = 0;    ///< points of finished tasks
    int comulGetCoin = 0;  ///< all coins ever won
    int getKeyTimes = 0;
    int getRaceFirstTimes = 0;
    int maxTopRank = 0;  ///< best rank; 0: none yet
    int signDay = 0;     ///< number of daily rewards that the player has collected
    int comSpecialLvNum = 0;
    int videoPlayTimes = 0;
    std::vector<int> curGetTaskIds;  ///< tasks whose reward was collected
    int achiBoxStartIndex = 0;       ///< the first box shown on the bar of task points

    bool operator==(const TaskData&) const = default;
};
DESCRIBE(TaskData, archPointV, comulGetCoin, getKeyTimes, getRaceFirstTimes, maxTopRank, signDay, comSpecialLvNum,
         videoPlayTimes, curGetTaskIds, achiBoxStartIndex)

class TaskManager : public RecordManager<TaskData> {
public:
    TaskManager() : RecordManager("TaskManager") {}
};

}  // namespace watersort

#pragma once
#include "framework/data/record_manager.h"
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// What the player has done for his tasks so far, as it is saved.
struct TaskData {
    int archPointV = 0;    ///< points of finished tasks
    int comulGetCoin = 0;  ///< coins that were ever won
    int getKeyTimes = 0;
    int getRaceFirstTimes = 0;
    int maxTopRank = 0;  ///< the best one; 0: none yet
    int signDay = 0;     ///< daily rewards
    int comSpecialLvNum = 0;
    int videoPlayTimes = 0;
    std::vector<int> curGetTaskIds;  ///< those whose reward was collected
    int achiBoxStartIndex = 0;       ///< of the boxes that points open: the first one shown

    bool operator==(const TaskData&) const = default;
};
DESCRIBE(TaskData, archPointV, comulGetCoin, getKeyTimes, getRaceFirstTimes, maxTopRank, signDay, comSpecialLvNum,
         videoPlayTimes, curGetTaskIds, achiBoxStartIndex)

class TaskManager : public RecordManager<TaskData> {
public:
    TaskManager() : RecordManager("TaskManager") {}
};

}  // namespace watersort

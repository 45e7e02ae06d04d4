#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

enum class TaskType {
    ArchiPointTask = 100,  ///< the boxes that the points of all others open
    ComLevelTask,
    RankTask,
    VideoPlayTask,
    SignTask,
    SpecialLvTask,
    GetTreasureTask,
    RaceFirstTask,
    GetSkinTask,
    GetCoinTask,
};

struct TaskTypeConfig {
    TaskType TaskTypeId = TaskType::ComLevelTask;
    int TaskRankIndex = 0;                 ///< place in the list
    std::string TaskTypeName, TaskDescri;  ///< keys of texts
    std::string TaskIconName, TaskIconAtlasName;

    TaskType UniqueID() const { return TaskTypeId; }
};
DESCRIBE(TaskTypeConfig, TaskTypeId, TaskRankIndex, TaskTypeName, TaskDescri, TaskIconName, TaskIconAtlasName)

/// One task of a chain. Its number is its type x 1000 and its place in the chain.
struct TaskConfig {
    int TaskID = 0;
    int TaskTarget = 0;
    int TaskPointV = 0;
    std::vector<int> taskRewardTypes, taskRewadNums;  ///< belong together
    std::string rewardIconName, rewardIconAtlaName;

    int UniqueID() const { return TaskID; }
    TaskType Type() const { return TaskType(TaskID / 1000); }
};
DESCRIBE(TaskConfig, TaskID, TaskTarget, TaskPointV, taskRewardTypes, taskRewadNums, rewardIconName, rewardIconAtlaName)

}  // namespace watersort

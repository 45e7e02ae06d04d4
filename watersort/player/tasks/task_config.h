#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "watersort/watersort.h"

#include <string>
#include <vector>

namespace watersort {

enum class TaskType {
    ArchiPointTask = 100,  ///< the boxes that are opened with the points of all other tasks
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
constexpr NameTable<TaskType, 10> NamesOf(TaskType) {
    using enum TaskType;
    return {{{ArchiPointTask, "ArchiPointTask"},
             {ComLevelTask, "ComLevelTask"},
             {RankTask, "RankTask"},
             {VideoPlayTask, "VideoPlayTask"},
             {SignTask, "SignTask"},
             {SpecialLvTask, "SpecialLvTask"},
             {GetTreasureTask, "GetTreasureTask"},
             {RaceFirstTask, "RaceFirstTask"},
             {GetSkinTask, "GetSkinTask"},
             {GetCoinTask, "GetCoinTask"}}};
}

struct TaskTypeConfig {
    TaskType TaskTypeId = TaskType::ComLevelTask;
    int TaskRankIndex = 0;                 ///< position in the list of tasks, from 1
    std::string TaskTypeName, TaskDescri;  ///< keys of the texts for name and description
    std::string TaskIconName, TaskIconAtlasName;

    TaskType UniqueID() const { return TaskTypeId; }
};
DESCRIBE(TaskTypeConfig, TaskTypeId, TaskRankIndex, TaskTypeName, TaskDescri, TaskIconName, TaskIconAtlasName)

/// A task of a chain. Its id is its type x 1000 + its place in the chain.
struct TaskConfig {
    int TaskID = 0;
    int TaskTarget = 0;
    int TaskPointV = 0;
    std::vector<int> taskRewardTypes, taskRewadNums;  ///< type and amount of each reward; for skins, type and id
    std::string rewardIconName, rewardIconAtlaName;

    int UniqueID() const { return TaskID; }
    TaskType Type() const { return TaskType(TaskID / 1000); }
};
DESCRIBE(TaskConfig, TaskID, TaskTarget, TaskPointV, taskRewardTypes, taskRewadNums, rewardIconName, rewardIconAtlaName)

}  // namespace watersort

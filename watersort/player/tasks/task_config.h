#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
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

#pragma once
#include "watersort/player/rewards/com_reward_data.h"
#include "watersort/player/tasks/task_config.h"

#include <string>
#include <vector>

namespace watersort {

/// Its reward is to be earned, waits, or was collected.
enum class TaskState { Start, WaitGet, Com };

/// What is to be done, with its target in colour. Empty when there is no such task.
std::string DescribeTask(int id);

/// A row of a chain of tasks: how far it is, and what it brings.
class TaskBase {
public:
    explicit TaskBase(const TaskConfig& row) : taskConfig(&row) {}

    TaskType Type() const { return taskConfig->Type(); }
    int TargetV() const { return taskConfig->TaskTarget; }
    int CurValue() const;
    /// From 0 to 1.
    float TaskProV() const;
    bool CheckTaskCom() const;

    /// What it gives at the moment.
    std::vector<ComRewardData> Rewards() const;
    /// Hands it out, with the points of the task. TaskControl::Collect sees to it that this happens once.
    void GetReward() const;

    const TaskConfig* taskConfig;
};

}  // namespace watersort

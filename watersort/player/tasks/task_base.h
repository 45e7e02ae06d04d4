#pragma once
#include "watersort/player/rewards/com_reward_data.h"
#include "watersort/player/tasks/task_config.h"

#include <string>
#include <vector>

namespace watersort {

/// The reward of a task can't be collected yet, can be collected, or was collected.
enum class TaskState { Start, WaitGet, Com };

/// Returns the description of a task, with its target in colour, or an empty string if there is no such task.
std::string DescribeTask(int id);

/// A task of a chain, with its progress and its rewards.
class TaskBase {
public:
    explicit TaskBase(const TaskConfig& row) : taskConfig(&row) {}

    TaskType Type() const { return taskConfig->Type(); }
    int TargetV() const { return taskConfig->TaskTarget; }
    int CurValue() const;
    /// Returns the progress of the task, from 0 to 1.
    float TaskProV() const;
    bool CheckTaskCom() const;

    /// Returns the rewards of the task, with coins in place of a skin if the player already has all of that kind.
    std::vector<ComRewardData> Rewards() const;
    /// Pays the rewards and the points of the task. Only called by TaskControl::Collect, which ensures that this
    /// happens once.
    void GetReward() const;

    const TaskConfig* taskConfig;
};

}  // namespace watersort

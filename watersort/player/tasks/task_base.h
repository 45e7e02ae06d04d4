#pragma once
#include "engine/core/math.h"
#include "watersort/player/rewards/com_reward_data.h"
#include "watersort/player/tasks/task_config.h"

#include <vector>

namespace watersort {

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
    /// Collects it. The points fly off from that place.
    void GetReward(Vec3 startPosition) const;

    const TaskConfig* taskConfig;
};

}  // namespace watersort

#pragma once
#include "watersort/base/screens/pooled_item.h"
#include "watersort/player/rewards/com_reward_data.h"
#include "watersort/player/tasks/task_config.h"

namespace watersort {

/// A task in the list, with its progress, its reward and the button that collects it.
class TaskItem : public PooledItem {
public:
    void SetData(int id);
    void Refresh() override;

private:
    void OnCreate() override;
    void ShowReward(const ComRewardData& reward);
    void Collect();

    const TaskConfig* task = nullptr;
    ComRewardData shownReward;
};

}  // namespace watersort

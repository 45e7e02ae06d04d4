/*
 * Describes a task and works out its progress and rewards from its table row. The counters are
 * kept by TaskControl, so CurValue and CheckTaskCom ask it each time and no progress is stored
 * here. TaskControl::Collect marks a task as collected before it calls GetReward, which doesn't
 * check the state itself.
 */
#include "watersort/player/tasks/task_base.h"

#include "common/tables/table.h"
#include "framework/language/lang_module.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/tasks/task_control.h"

#include <algorithm>

namespace watersort {

std::string DescribeTask(int id) {
    const TaskConfig* task = TableOf<TaskConfig>().Find(id);
    const TaskTypeConfig* type = task ? TableOf<TaskTypeConfig>().Find(task->Type()) : nullptr;
    if (!type) return "";
    return LangModule::GetFormat(type->TaskDescri,
                                 {fmt::format("<color=\"#FF9C00\"><b>{}</b></color>", task->TaskTarget)});
}

int TaskBase::CurValue() const { return TaskControl::Instance().Count(Type()); }
bool TaskBase::CheckTaskCom() const { return TaskControl::Instance().IsReached(Type(), TargetV()); }

float TaskBase::TaskProV() const {
    float done = float(CurValue()), target = float(TargetV());
    // A lower rank is better, so the fraction is turned round: rank 20 with target 10 gives 0.5,
    // and rank 5 gives 2, cut to 1.
    if (Type() == TaskType::RankTask) std::swap(done, target);
    return target > 0 ? std::min(done / target, 1.f) : 1;
}

std::vector<ComRewardData> TaskBase::Rewards() const {
    std::vector<ComRewardData> rewards;
    const size_t count = std::min(taskConfig->taskRewardTypes.size(), taskConfig->taskRewadNums.size());
    for (size_t i = 0; i < count; ++i) {
        const auto type = ItemType(taskConfig->taskRewardTypes[i]);
        const int number = taskConfig->taskRewadNums[i];
        ComRewardData reward{.RewardType = type, .RewardNum = number};
        // For skins, the number in the table is the id: 12 becomes RewardId 12 with RewardNum 1.
        if (type == ItemType::Skin) reward.RewardId = std::exchange(reward.RewardNum, 1);
        reward.isTaskFly = Type() != TaskType::ArchiPointTask;
        rewards.push_back(reward.Payable());
    }
    return rewards;
}

void TaskBase::GetReward() const {
    GameReports::ReportActivityReward(ActivityLevelType::ArchiActivity, taskConfig->TaskID);
    // Worked out before anything is paid, so that the payments can't change what Payable()
    // decides.
    const std::vector<ComRewardData> rewards = Rewards();
    if (Type() != TaskType::ArchiPointTask)
        TaskControl::Instance().AddCount(TaskType::ArchiPointTask, taskConfig->TaskPointV);
    constexpr bool refreshesCoins = true, showsPopUp = true;
    for (const ComRewardData& reward : rewards) reward.GetReward(refreshesCoins, showsPopUp);
}

}  // namespace watersort

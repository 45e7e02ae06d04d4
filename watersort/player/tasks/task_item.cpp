/*
 * Fills one row of the task list from the config tables and keeps it in step with the player's
 * progress. SetData() picks the task and sets what is fixed for it, such as icon, points and
 * description, while Refresh() sets what changes: the bar, the numbers, the button and the
 * colours. A tap on the button passes the task on to TaskControl, which also supplies the state
 * that decides whether the button is there.
 */
#include "watersort/player/tasks/task_item.h"

#include "common/tables/table.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/player/tasks/task_control.h"

#include <algorithm>

namespace watersort {

void TaskItem::OnCreate() { AddClick(Get<Button>("GetButton"), Bind<&TaskItem::Collect>(this)); }

void TaskItem::SetData(int id) {
    // The same id again needs no lookups; only the progress can have changed.
    if (task && task->TaskID == id) return Refresh();
    task = TableOf<TaskConfig>().Find(id);
    const TaskTypeConfig* type = task ? TableOf<TaskTypeConfig>().Find(task->Type()) : nullptr;
    // An id that isn't in the table leaves `task` null, which turns Refresh() and Collect() into
    // no-ops.
    if (!type) return;
    SetSprite(Get<Image>("AchiIcon"), type->TaskIconName, type->TaskIconAtlasName);
    Get<Text>("AchiPointText")->SetWords(std::to_string(task->TaskPointV));
    // The name ends with the last two digits of the id, without a leading zero: task 1203 gets the
    // number 3.
    Get<Text>("TaskNameText")->SetWords(LangModule::Get(type->TaskTypeName) + std::to_string(task->TaskID % 100));
    Get<Text>("TaskDescText")->SetWords(DescribeTask(id));
    // Forgets the reward of the previous task. Otherwise an equal reward would make ShowReward()
    // return early and keep the old icon, although the icon names come from the task.
    shownReward = {};
    Refresh();
}

void TaskItem::ShowReward(const ComRewardData& reward) {
    // Stores the new reward and compares it with the old one in one step, so that repeated
    // refreshes don't load the pictures again.
    if (reward == std::exchange(shownReward, reward)) return;
    const bool isCoin = reward.RewardType == ItemType::Coin, isSkin = reward.RewardType == ItemType::Skin;
    Get("RewadCoinObj")->SetActive(isCoin);
    Get("RewardSkinImg")->SetActive(isSkin);
    Get("RewadPopObj")->SetActive(!isCoin && !isSkin);
    Get<Text>("RewadCoinNumTxt")->SetWords(fmt::format("+{}", reward.RewardNum));
    Get<Text>("RewardPopNumTxt")->SetWords(fmt::format("X{}", reward.RewardNum));
    if (!isCoin)
        SetSprite(Get<Image>(isSkin ? "RewardSkinImg" : "RewardPopIconImg"), task->rewardIconName,
                  task->rewardIconAtlaName);
}

void TaskItem::Refresh() {
    if (!task) return;
    const TaskBase progress(*task);
    if (const std::vector<ComRewardData> rewards = progress.Rewards(); !rewards.empty()) ShowReward(rewards.front());
    const int target = task->TaskTarget, reached = progress.CurValue();
    // Holds the number at the target once that is reached. Ranks fall towards theirs: with target
    // 10, rank 25 shows 25/10 and rank 4 shows 10/10. Others rise: 70 of 50 shows 50/50.
    const int shown = task->Type() == TaskType::RankTask ? std::max(reached, target) : std::min(reached, target);
    Get<Image>("ProVImage")->SetFill(progress.TaskProV());
    Get<Text>("ProText")->SetWords(fmt::format("{}/{}", shown, target));

    const TaskState state = TaskControl::Instance().StateOf(*task);
    const bool isWaiting = state == TaskState::WaitGet;
    Get("GetButton")->SetActive(isWaiting);
    Get("RedPointImg")->SetActive(isWaiting);
    Get("ComImg")->SetActive(state == TaskState::Com);
    SetSprite(Ref<Image>(sceneObject->Get<Image>()), isWaiting ? "mvx_cj_cjd2" : "mvx_cj_cjd1", "AchievementUI");
    constexpr Color waitingInk{.914f, .475f, .031f}, ink{.427f, .412f, .631f};
    Get<Text>("AchiPointText")->SetColor(isWaiting ? waitingInk : ink);
}

void TaskItem::Collect() {
    if (task) TaskControl::Instance().Collect(*task, Get("ContentObj")->transform.WorldPosition());
}

}  // namespace watersort

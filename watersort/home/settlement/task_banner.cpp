/*
 * Announces a completed task in a banner. ShowTaskBanner picks the task, fills the elements and
 * starts the drop; the end of the drop starts a countdown, and the countdown or the close button
 * leads to HideTaskBanner.
 */
#include "watersort/home/settlement/task_banner.h"

#include "common/tables/table.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/player/tasks/task_config.h"
#include "watersort/player/tasks/task_control.h"

namespace watersort {

void TaskBanner::InitializeComponent() {
    taskBannerObj = Get("TaskBannerObj");
    taskIconImg = Get<Image>("TaskIconImg");
    taskDescText = Get<Text>("TaskDescText");
    gotoTaskButton = Get<Button>("GotoTaskButton");
    closeBannerButton = Get<Button>("CloseBannerButton");
    AddClick(gotoTaskButton, onGotoTask);
    AddClick(closeBannerButton, Bind<&TaskBanner::HideTaskBanner>(this));
}

void TaskBanner::ShowTaskBanner(float height) {
    TaskControl& tasks = TaskControl::Instance();
    const int id = tasks.NextComTip();
    const TaskConfig* task = TableOf<TaskConfig>().Find(id);
    const TaskTypeConfig* type = task ? TableOf<TaskTypeConfig>().Find(task->Type()) : nullptr;
    if (!type) return;
    // Marked only once both table rows are found, so a task that can't be described isn't used up
    // as announced.
    tasks.AddHaveComTipTask(id);

    SetSprite(taskIconImg, type->TaskIconName, type->TaskIconAtlasName);
    taskDescText->SetWords(DescribeTask(id));

    const SettingConfig& setting = Setting();
    taskAnimTime.SetTimeV(setting.taskBannerAutoHidT);
    KillTween(drop);
    // Starts at zero height before it becomes visible, so the banner doesn't flash at its old
    // height.
    taskBannerObj->transform.SetHeight(0);
    taskBannerObj->SetActive(true);
    drop = HeightTo(*taskBannerObj.Get(), height, ToSeconds(setting.taskBannerDownT))
               .Eased(Ease::Linear)
               .Then(Bind<&TaskBanner::OnTaskBannerDropped>(this));
}

void TaskBanner::OnTaskBannerDropped() {
    // The time of the drop doesn't count towards taskBannerAutoHidT.
    taskAnimTime.AddTimeCount(TimeModule::CompleteHandler(this, [this](auto&&...) { HideTaskBanner(); }));
}

void TaskBanner::HideTaskBanner() {
    // Stops both the drop and the countdown, since the banner can be closed during either.
    KillTween(drop);
    taskAnimTime.RemoveTimeCount();
    if (taskBannerObj) taskBannerObj->SetActive(false);
}

}  // namespace watersort

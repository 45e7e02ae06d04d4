/*
 * Shows the player's three tasks in a pop-up and pays their rewards. A row finds its task by its
 * position in the shared task data, and Show decides between a countdown and the progress with its
 * buttons. A payment goes through Pay first; ShowPaid then starts the animation of the row and
 * tells the list, which lets gold fly and refreshes the rows.
 */
#include "parking/home/village/task_ui.h"

#include "common/widgets/watched_videos.h"
#include "engine/ui/looks.h"
#include "framework/language/lang_module.h"
#include "framework/time/time_helper.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/screens/overlays.h"
#include "parking/global_event_type.h"
#include "parking/player/record/user_data.h"

namespace parking {

// ---- a task

void TownTaskItem::InitializeComponent() {
    state = Get<StateComponent>("state");
    task_progress = Get<Slider>("task_progress");
    btn_noFinish_task = Get("btn_noFinish_task");
    btn_finish_task = Get<Button>("btn_finish_task ");
    btn_ad_finish_task = Get<UIVideoBtn>("btn_ad_finish_task");
    btn_ad_skip_timer = Get<UIVideoBtn>("btn_ad_skip_timer");
    taskImg = Get<Image>("taskImg");
    taskName = Get<Text>("taskName");
    task_txt = Get<Text>("task_txt");
    timerText = Get<Text>("timerText");
    rewards = {Get<Text>("task_reward"), Get<Text>("task_reward01"), Get<Text>("task_reward02")};
}

void TownTaskItem::OnCreate() {
    AddClick(btn_finish_task, Bind<&TownTaskItem::Claim>(this));
    // The place is copied into the callback, because the row may be gone when the video ends. The
    // reward is paid in either case; only the animation needs the row.
    AddWatched(btn_ad_finish_task, *this, [place = place](const Ref<TownTaskItem>& self) {
        if (Pay(place, false) && self) self->ShowPaid(self->btn_ad_finish_task->object);
    });
    AddWatched(btn_ad_skip_timer, *this, [place = place](const Ref<TownTaskItem>& self) {
        Tasks().ResetTaskTimer(Tasks().data.gameTasks[place].taskID);
        if (self) self->Show();
    });
    Show();
}

void TownTaskItem::Show() {
    GameTask& task = Tasks().data.gameTasks[place];
    const GameTaskConfig* row = TableOf<GameTaskConfig>().Find(task.taskID);
    const bool isThere = row && task.LeftTimer() <= 0;
    state->SetState(isThere ? "normal" : "timer");
    if (isThere)
        ShowTask(task, *row);
    else
        tasks.Run(&TownTaskItem::ShowWait, this);
}

void TownTaskItem::Refresh() {
    GameTask& task = Tasks().data.gameTasks[place];
    // ShowNext makes this button unusable while it runs, so a row that was just paid is left to
    // its own animation. Rows that still wait, or whose progress the player has already seen, are
    // skipped as well.
    const bool isGoing = !btn_finish_task->IsUsable();
    if (!isGoing && task.LeftTimer() <= 0 && task.taskProgress != Tasks().data.SeenProgress(place)) Show();
}

void TownTaskItem::ShowTask(const GameTask& task, const GameTaskConfig& row) {
    const bool isDone = task.taskProgress >= row.target;
    btn_finish_task->object.SetActive(isDone);
    btn_noFinish_task->SetActive(!isDone);
    btn_ad_finish_task->object.SetActive(!isDone);
    SetSprite(taskImg, row.icon, "GameSceneNew");
    taskName->SetWords(LangModule::Get(row.name_key));
    task_txt->SetWords(std::to_string(task.taskProgress) + "/" + std::to_string(row.target));
    // The three texts get the plain number first, then the first one is overwritten with a plus
    // sign: a reward of 50 reads "+50", "50" and "50".
    for (const Ref<Text>& reward : rewards) reward->SetWords(std::to_string(row.reward));
    rewards[0]->SetWords(fmt::format("+{}", row.reward));

    // The bar starts from the progress that the player saw last time.
    int& seen = Tasks().data.SeenProgress(place);
    // The exchange returns the progress seen before and stores the current one, so that the next
    // Show starts from here and Refresh finds no difference. With 2 seen, 5 reached and a target
    // of 10, the bar runs from .2 to .5.
    const float from = float(std::exchange(seen, task.taskProgress)) / float(row.target);
    const float to = float(task.taskProgress) / float(row.target);
    FillBar(from, to);
}

/// Fills the bar. From 0 to 1 it takes a second.
void TownTaskItem::FillBar(float from, float to) {
    // An earlier fill would go on writing to the same slider, so it is stopped first. The new
    // duration depends only on the start: from .2 it takes .8 seconds, wherever the bar ends.
    KillTween(filling);
    filling = Change(*this, from, to, 1 - from, [this](float share) { task_progress->SetValue(share); }).OnRealTime();
}

Task<> TownTaskItem::ShowWait() {
    // The task is looked up again in each round instead of being kept, since its entry can be
    // replaced during the wait.
    while (Tasks().data.gameTasks[place].LeftTimer() > 0) {
        timerText->SetWords(TimeHelper::ToHHMMSS(Tasks().data.gameTasks[place].LeftTimer()));
        co_await RealSeconds(1);
    }
    Show();
}

void TownTaskItem::Claim() {
    if (Pay(place, true)) ShowPaid(btn_finish_task->object);
}

/// Pays for a task that is done, or for which a video was watched. It can't be paid twice, since the next task replaces
/// it at once.
bool TownTaskItem::Pay(size_t place, bool waits) {
    // This is a copy, because FinishTask replaces the entry while the reports below still need the
    // old taskID.
    const GameTask task = Tasks().data.gameTasks[place];
    const GameTaskConfig* row = TableOf<GameTaskConfig>().Find(task.taskID);
    // The button passes true for `waits` and gets nothing before the target is reached; a video
    // passes false and is paid at any progress. A task without a table row pays nothing.
    if (!row || (waits && task.taskProgress < row->target)) return false;
    Tasks().FinishTask(task.taskID, waits);
    Player().AddGold(row->reward, "completeTask" + std::to_string(place));
    DataManagerPool::Instance().SaveSoon();
    GameReports::Activity(events::activity_success, "gameTask", std::to_string(task.taskID), {.before = 0, .now = 1});
    GameReports::Activity(events::activity_reward, "gameTask", std::to_string(task.taskID));
    MsgDispatcher::SendMessage(GlobalEventType::TaskProgress);
    return true;
}

void TownTaskItem::ShowPaid(Object& button) {
    // The animation is started before the handlers are called, because they lead to Refresh of
    // this row too, which relies on the button that ShowNext disables.
    tasks.Run(&TownTaskItem::ShowNext, this);
    onPaid(&button);
}

Task<> TownTaskItem::ShowNext() {
    constexpr float seconds = .5f;
    btn_finish_task->SetUsable(false);
    btn_ad_finish_task->object.SetActive(false);
    // The bar is also filled for a task that was completed by a video.
    const float left = 1 - task_progress->Value();
    FillBar(task_progress->Value(), 1);
    // This is the time that FillBar needs, since its duration is also 1 minus the start: with the
    // bar at .4, both take .6 seconds.
    co_await RealSeconds(left);
    FadeTo(*sceneObject.Get(), 0, seconds).OnRealTime();
    co_await RealSeconds(seconds);
    btn_finish_task->SetUsable(true);
    // The row has faded out by now, so the player doesn't see the next task replace the paid one.
    Show();
    FadeTo(*sceneObject.Get(), 1, seconds).OnRealTime();
}

// ---- the list

void TaskUI::InitializeComponent() { goldIcon = Get("goldIcon"); }

void TaskUI::OnCreate() {
    AddClick(Get<Button>("btnClose"), Bind<&TaskUI::CloseSelf>(this));
    gold.Show(Get<Text>("textGoldCount"), Player().GetGold());
    for (const char* name : {"TaskItem", "TaskItem_02", "TaskItem_03"}) {
        // The size is read before the row is added, so the rows get the places 0, 1 and 2 in the
        // order of these names.
        rows.emplace_back(new TownTaskItem(rows.size()));
        rows.back()->onPaid.Add(Bind<&TaskUI::OnPaid>(this));
        rows.back()->InstantiateNoNewItem(*Get(name).Get());
    }
}

void TaskUI::OnPaid(Object* button) {
    FlyGold(button, goldIcon);
    gold.RunTo(Player().GetGold()).After(.5f).OnRealTime();  // when the coins arrive
    for (const Owned<TownTaskItem>& row : rows) row->Refresh();
}

}  // namespace parking

/*
 * Keeps three places filled with different kinds of tasks and counts progress for them. Gold and
 * new skins arrive through handlers that Prepare registers, and other progress through
 * AddTaskProgress. FinishTask puts a new task in the same place, with a wait if asked, and a task
 * can be collected once its target is reached and its wait is over.
 */
#include "parking/player/tasks/game_tasks.h"

#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/time/time_module.h"
#include "framework/tools/random_helper.h"
#include "parking/base/tables/constant_config.h"
#include "parking/global_event_type.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"

namespace parking {

namespace {
constexpr size_t places = 3;
double Now() { return double(GameFrameEntry::GetModule<TimeModule>().GetNowTimeLong()); }
// The waits for the three places must be consecutive values in Constant, starting with TaskWait1.
int WaitAt(size_t place) { return ValueOf(Constant(int(Constant::TaskWait1) + int(place))); }
}  // namespace

int GameTask::LeftTimer() {
    // A task doesn't know its place, so the longest of the three waits serves as the upper limit.
    const int longest = std::max({WaitAt(0), WaitAt(1), WaitAt(2)});
    refreshTimer = std::min(refreshTimer, Now() + longest);  // the clock may have been ahead
    if (refreshTimer <= Now()) refreshTimer = 0;  // a task stays available if the clock is set back afterwards
    return refreshTimer == 0 ? 0 : int(refreshTimer - Now());
}

void GameTaskDataManager::Prepare() {
    // Places added here have taskID 0, which is no TaskKind. The loop fills them like those whose
    // task has left the table.
    data.gameTasks.resize(places);
    for (GameTask& task : data.gameTasks) {
        if (TableOf<GameTaskConfig>().Find(task.taskID)) continue;
        // Asked again for each place, so that a kind just chosen isn't chosen twice.
        const std::vector<int> free = FreeKinds();
        if (!free.empty()) task = {RandomHelper::Pick(free)};
    }
    Player().onGoldAdded.Add(Bind<&GameTaskDataManager::OnGold>(this));
    Skins().onGained.Add(Bind<&GameTaskDataManager::OnSkin>(this));
}

std::vector<int> GameTaskDataManager::FreeKinds() const {
    std::vector<int> free;
    for (const GameTaskConfig& row : TableOf<GameTaskConfig>()) {
        const bool isTaken = std::ranges::find(data.gameTasks, row.id, &GameTask::taskID) != data.gameTasks.end();
        // With all skins owned, this task could never make progress.
        const bool isIdle = row.id == int(TaskKind::UnlockNewSkin) && Skins().IsUnlockAll();
        if (!isTaken && !isIdle) free.push_back(row.id);
    }
    return free;
}

void GameTaskDataManager::AddTaskProgress(TaskKind kind, int amount) {
    for (GameTask& task : data.gameTasks) {
        const GameTaskConfig* row = TableOf<GameTaskConfig>().Find(task.taskID);
        if (!row || task.taskID != int(kind)) continue;
        // Progress stops at the target: at 90 of 100, an amount of 50 gives 100.
        task.taskProgress = std::min(task.taskProgress + amount, row->target);
    }
    MsgDispatcher::SendMessage(GlobalEventType::TaskProgress);
}

void GameTaskDataManager::FinishTask(int task, bool waits) {
    // Read before the replacement, while the finished task still counts as taken, so the new one
    // is of another kind. Only if no kind is free does the same task start again.
    const std::vector<int> free = FreeKinds();
    for (size_t place = 0; place < data.gameTasks.size(); ++place) {
        GameTask& each = data.gameTasks[place];
        if (each.taskID != task) continue;
        each = {free.empty() ? task : RandomHelper::Pick(free), 0, waits ? Now() + WaitAt(place) : 0};
        // Seen progress belongs to the place and not to the task, so the new task must not inherit
        // it.
        data.SeenProgress(place) = 0;
    }
    DataManagerPool::Instance().SaveSoon();
}

void GameTaskDataManager::ResetTaskTimer(int task) {
    const auto found = std::ranges::find(data.gameTasks, task, &GameTask::taskID);
    if (found != data.gameTasks.end()) found->refreshTimer = 0;
    DataManagerPool::Instance().SaveSoon();
}

bool GameTaskDataManager::IsAnyComplete() {
    // The task is not const because LeftTimer may correct its refreshTimer.
    return std::ranges::any_of(data.gameTasks, [](GameTask& task) {
        const GameTaskConfig* row = TableOf<GameTaskConfig>().Find(task.taskID);
        return row && task.taskProgress >= row->target && task.LeftTimer() <= 0;
    });
}

}  // namespace parking

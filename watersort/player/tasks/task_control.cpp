/*
 * Keeps the progress of tasks, decides which ones are open, and collects their rewards. OnInit
 * must run first: it connects the events that are counted and fills the lists. taskList holds the
 * open tasks, while showItemList also has the last task of each finished chain. Collect leads from
 * one task to the next: it marks the id, pays, and opens the next task of the chain. Boxes for
 * points are tasks too, but stay out of both lists and are shown through a window that starts at
 * AchiBoxStartIndex().
 */
#include "watersort/player/tasks/task_control.h"

#include "common/tables/table.h"
#include "common/widgets/watched_videos.h"
#include "framework/data/data_manager_pool.h"
#include "framework/messages/msg_dispatcher.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tools/lists.h"
#include "watersort/global_event_type.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/path/normal_level_control.h"
#include "watersort/player/progress/level_manager.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/skins/new_skin_ui_control.h"
#include "watersort/player/tasks/task_config.h"

#include <algorithm>

namespace watersort {

namespace {
// ComLevelTask and GetSkinTask have no entry, since Count works them out from other data.
constexpr struct {
    TaskType type;
    int TaskData::* count;
} counters[] = {
    {TaskType::ArchiPointTask, &TaskData::archPointV},       {TaskType::RankTask, &TaskData::maxTopRank},
    {TaskType::VideoPlayTask, &TaskData::videoPlayTimes},    {TaskType::SignTask, &TaskData::signDay},
    {TaskType::SpecialLvTask, &TaskData::comSpecialLvNum},   {TaskType::GetTreasureTask, &TaskData::getKeyTimes},
    {TaskType::RaceFirstTask, &TaskData::getRaceFirstTimes}, {TaskType::GetCoinTask, &TaskData::comulGetCoin},
};

TaskType TypeOf(int id) { return TaskType(id / 1000); }
bool IsBox(int id) { return TypeOf(id) == TaskType::ArchiPointTask; }
bool AreTasksOpen() { return Features().isOpenArchieve; }

// If no row has this place, the type falls back to ComLevelTask. InitTypeTasks can be called
// repeatedly for a type without listing it twice.
TaskType TypeAt(int place) {
    const auto* row =
        TableOf<TaskTypeConfig>().First([&](const TaskTypeConfig& type) { return type.TaskRankIndex == place; });
    return row ? row->TaskTypeId : TaskType::ComLevelTask;
}
}  // namespace

// Keeps the order of the table, on which InitTypeTasks and the boxes rely to find the next task.
// The pointers lead into the table.
std::vector<const TaskConfig*> TaskControl::ChainOf(TaskType type) {
    std::vector<const TaskConfig*> chain;
    for (const TaskConfig& task : TableOf<TaskConfig>())
        if (task.Type() == type) chain.push_back(&task);
    return chain;
}

TaskData& TaskControl::Data() { return DataManagerPool::Of<TaskManager>().data; }

void TaskControl::OnInit() {
    taskList.clear();
    haveComTipTasks.clear();
    showItemList.clear();
    const auto count = Bind<&TaskControl::OnItemChange>(this);
    // Each handler is removed before it is added, so that a repeated OnInit doesn't count an event
    // twice. This comes before the check of AreTasksOpen, so progress is counted even while the
    // tasks are closed.
    ItemChanges::Instance().onChange.Remove(count);
    ItemChanges::Instance().onChange.Add(count);
    NewSkinUIControl::Instance().describeTask = DescribeTask;
    const auto countVideo = Bind<&TaskControl::OnVideo>(this);
    WatchedVideos::Instance().onWatched.Remove(countVideo);
    WatchedVideos::Instance().onWatched.Add(countVideo);
    const auto countSkin = Bind<&TaskControl::OnSkin>(this);
    SkinChanges::Instance().onWon.Remove(countSkin);
    SkinChanges::Instance().onWon.Add(countSkin);
    // Counts progress from saves without tasks.
    TaskData& data = Data();
    // The player has won at least the coins in the purse: with 300 there, a counter of 0 becomes
    // 300, while one of 500 stays.
    data.comulGetCoin = std::max(data.comulGetCoin, Purse::CurCoinNum());
    NoteRank(RankControl::Instance().CurPlayerRank());
    if (data.comSpecialLvNum == 0) RecountSpecialLevels();
    if (!AreTasksOpen()) return;
    for (int place = 1; place <= TableOf<TaskTypeConfig>().Count(); ++place) InitTypeTasks(TypeAt(place));
    MoveBoxesOn();
}

void TaskControl::OnItemChange(const ItemChange& change) {
    if (change.type == ItemType::Coin && change.amount > 0) AddCount(TaskType::GetCoinTask, change.amount);
}

void TaskControl::RecountSpecialLevels() {
    const NormalLevelControl& path = NormalLevelControl::Instance();
    for (int level = 1; level <= LevelControl::Instance().CurMaxLevelIndex() - 2; ++level)
        if (const LevelConfig* row = path.GetRealLvConfig(level)) Data().comSpecialLvNum += row->Difficult != 0;
}

// ---- progress

int TaskControl::Count(TaskType type) const {
    if (type == TaskType::ComLevelTask) return ReachedLevel() - 1;
    if (type == TaskType::GetSkinTask) return NewSkinUIControl::Instance().CurUnlockSkinNum();
    const auto* counter = std::ranges::find(counters, type, &std::remove_reference_t<decltype(*counters)>::type);
    return counter == std::end(counters) ? 0 : Data().*counter->count;
}

// For ranks, smaller is better: target 10 is met by rank 10 or 3, but not by 11.
bool TaskControl::IsReached(TaskType type, int target) const {
    return type == TaskType::RankTask ? Count(type) <= target : Count(type) >= target;
}

void TaskControl::SetCount(TaskType type, int count) {
    for (const auto& counter : counters)
        if (counter.type == type) Data().*counter.count = count;
    TellIfReached(type);
}

void TaskControl::TellIfReached(TaskType type) const {
    if (CheckHaveComTask(type)) MsgDispatcher::SendMessage(GlobalEventType::RrfreshTaskRedPointShow, true);
}

void TaskControl::NoteRank(int rank) {
    // A best rank below 1 means that none is stored yet. After rank 12, rank 8 is stored and rank
    // 15 is ignored.
    const int best = Data().maxTopRank;
    if (best < 1 || rank < best) SetCount(TaskType::RankTask, rank);
}

// ---- the open tasks

/// Opens the first task of a chain whose reward was not collected yet, and shows it in place of the previous one. A
/// finished chain shows its last task.
void TaskControl::InitTypeTasks(TaskType type) {
    if (type == TaskType::ArchiPointTask) return;
    const bool hasRanks = Features().isShowRank && !AdjustToolMono::Instance().isRemoveRankTask;
    if (type == TaskType::RankTask && !hasRanks) return;
    const EvdayRewardModel daily = ProcessControl::Instance().curDyProcessConfig.evdayRewardModel;
    if (type == TaskType::SignTask && daily != EvdayRewardModel::EvDayCardReward) return;  // only the daily cards count

    const std::vector<const TaskConfig*> chain = ChainOf(type);
    if (chain.empty()) return;
    const auto open = std::ranges::find_if(chain, [&](auto* row) { return StateOf(*row) != TaskState::Com; });
    const TaskConfig& shown = open == chain.end() ? *chain.back() : **open;
    if (const auto before = std::ranges::find(showItemList, type, TypeOf); before != showItemList.end())
        *before = shown.TaskID;
    else
        showItemList.push_back(shown.TaskID);
    // A finished chain is shown but not added to taskList, which is how ShowItemList recognizes
    // it.
    if (open == chain.end()) return;
    taskList.try_emplace(shown.TaskID, shown);
    // A task that is already reached when it opens is marked here, so NextComTip passes over it.
    if (StateOf(shown) == TaskState::WaitGet) AddHaveComTipTask(shown.TaskID);
}

bool TaskControl::CheckHaveComTask(TaskType type) const {
    if (!AreTasksOpen()) return false;
    const auto open = std::ranges::find_if(taskList, [&](const auto& task) { return task.second.Type() == type; });
    return open != taskList.end() && open->second.CheckTaskCom();
}

// Returns 0 if no task is left. CheckTaskRedPoint marks each id that it gets, so its loop comes to
// an end.
int TaskControl::NextComTip() const {
    for (const auto& [id, task] : taskList)
        if (!IsBox(id) && !Has(haveComTipTasks, id) && task.CheckTaskCom()) return id;
    return 0;
}

void TaskControl::AddHaveComTipTask(int id) { AddOnce(haveComTipTasks, id); }

void TaskControl::CheckTaskRedPoint() {
    while (const int id = NextComTip()) AddHaveComTipTask(id);
    MsgDispatcher::SendMessage(GlobalEventType::RrfreshTaskRedPointShow, CheckHaveNeedPopTipTask());
}

bool TaskControl::CheckHaveNeedPopTipTask() const {
    if (!AreTasksOpen()) return false;
    // Boxes are not in taskList, so they are checked on their own.
    for (int place = 0; place < shownBoxes; ++place)
        if (const TaskConfig* box = ShownBox(place); box && StateOf(*box) == TaskState::WaitGet) return true;
    return std::ranges::any_of(taskList, [](const auto& task) { return task.second.CheckTaskCom(); });
}

// ---- rewards

TaskState TaskControl::StateOf(const TaskConfig& task) const {
    // Checked first, since a collected task usually still meets its target.
    if (Has(Data().curGetTaskIds, task.TaskID)) return TaskState::Com;
    return IsReached(task.Type(), task.TaskTarget) ? TaskState::WaitGet : TaskState::Start;
}

bool TaskControl::Collect(const TaskConfig& task, Vec3 from) {
    if (StateOf(task) != TaskState::WaitGet) return false;
    // Recorded before paying: GetReward changes counters, and a nested Collect of the same task
    // must find it taken.
    AddOnce(Data().curGetTaskIds, task.TaskID);
    curArchiPointFlyStartPos = from;
    TaskBase(task).GetReward();
    if (IsBox(task.TaskID)) {
        MoveBoxesOn();
        MsgDispatcher::SendMessage(GlobalEventType::RefreshAchiPointShow, false);
    } else {
        // `task` is still used after this, so it must be a row of the table and not part of the
        // erased entry.
        taskList.erase(task.TaskID);
        InitTypeTasks(task.Type());
    }
    DataManagerPool::Instance().SaveSoon();
    MsgDispatcher::SendMessage(GlobalEventType::UpdateTaskListShow);
    MsgDispatcher::SendMessage(GlobalEventType::RrfreshTaskRedPointShow, CheckHaveNeedPopTipTask());
    return true;
}

const std::vector<int>& TaskControl::ShowItemList() {
    // Puts tasks that can be collected first (0), then those in progress (1), then finished chains
    // (2). The sort is stable, so tasks with the same number keep their order.
    const auto turn = [this](int id) {
        constexpr int last = 2;
        const auto open = taskList.find(id);
        return open == taskList.end() ? last : open->second.CheckTaskCom() ? 0 : 1;
    };
    std::ranges::stable_sort(showItemList, {}, turn);
    return showItemList;
}

// ---- boxes for task points

const TaskConfig* TaskControl::ShownBox(int place) const {
    const std::vector<const TaskConfig*> boxes = ChainOf(TaskType::ArchiPointTask);
    const auto index = size_t(AchiBoxStartIndex() + place);
    return index < boxes.size() ? boxes[index] : nullptr;
}

/// Replaces the first box by the next one when it was opened and the bar is full.
void TaskControl::MoveBoxesOn() {
    // The window stops when its end reaches the last box. If there are no more boxes than places,
    // `last` is 0 or less and the window stays at the start.
    const int last = int(ChainOf(TaskType::ArchiPointTask).size()) - shownBoxes;
    const auto isFull = [this] { return Count(TaskType::ArchiPointTask) >= CurMaxArchPointV(); };
    while (AchiBoxStartIndex() < last && isFull() && StateOf(*ShownBox(0)) == TaskState::Com)
        ++Data().achiBoxStartIndex;
}

/// Returns the points needed for a box. If there is no such box, uses the nearest one.
int TaskControl::BoxTarget(int index) const {
    const std::vector<const TaskConfig*> boxes = ChainOf(TaskType::ArchiPointTask);
    return boxes.empty() ? 0 : boxes[size_t(std::clamp(index, 0, int(boxes.size()) - 1))]->TaskTarget;
}

int TaskControl::CurMaxArchPointV() const { return BoxTarget(AchiBoxStartIndex() + shownBoxes - 1); }

float TaskControl::ArchPointVPro() const {
    // Takes the boxes as evenly spaced by the target of the first one. With targets of 50, 100,
    // 150 and so on, a window at index 1 and 120 points, this gives 50 + 20 = 70, or 1.4 steps of
    // the bar: between the first shown box at 1 step and the second at 2.
    const auto step = float(BoxTarget(0));
    const auto beyond = float(Count(TaskType::ArchiPointTask) - BoxTarget(AchiBoxStartIndex()));
    return step > 0 ? (step + beyond) / (shownBoxes * step) : 0;
}

}  // namespace watersort

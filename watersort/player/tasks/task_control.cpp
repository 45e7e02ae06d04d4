#include "watersort/player/tasks/task_control.h"

#include "common/tables/table.h"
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
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/skins/new_skin_ui_control.h"
#include "watersort/player/tasks/task_config.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr int shownBoxes = 4;

constexpr struct {
    TaskType type;
    int TaskData::* count;
} counters[] = {
    {TaskType::ArchiPointTask, &TaskData::archPointV},       {TaskType::RankTask, &TaskData::maxTopRank},
    {TaskType::VideoPlayTask, &TaskData::videoPlayTimes},    {TaskType::SignTask, &TaskData::signDay},
    {TaskType::SpecialLvTask, &TaskData::comSpecialLvNum},   {TaskType::GetTreasureTask, &TaskData::getKeyTimes},
    {TaskType::RaceFirstTask, &TaskData::getRaceFirstTimes}, {TaskType::GetCoinTask, &TaskData::comulGetCoin},
};

bool IsBox(int id) { return TaskType(id / 1000) == TaskType::ArchiPointTask; }
bool AreTasksOpen() { return Features().isOpenArchieve; }

TaskType TypeAt(int place) {
    const auto* row =
        TableOf<TaskTypeConfig>().First([&](const TaskTypeConfig& type) { return type.TaskRankIndex == place; });
    return row ? row->TaskTypeId : TaskType::ComLevelTask;
}
}  // namespace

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
    waitGetTaskIds.clear();
    alreadComOverTask.clear();
    showItemList.clear();
    const auto count = Bind<&TaskControl::OnItemChange>(this);
    ItemChanges::Instance().onChange.Remove(count);
    ItemChanges::Instance().onChange.Add(count);
    // Progress of the time before there were tasks.
    TaskData& data = Data();
    data.comulGetCoin = std::max(data.comulGetCoin, Purse::CurCoinNum());
    NoteRank(RankControl::Instance().CurPlayerRank());
    if (data.comSpecialLvNum == 0) RecountSpecialLevels();
    if (AreTasksOpen()) BuildShowItemList();
}

void TaskControl::OnItemChange(const ItemChange& change) {
    if (change.type == ItemType::Coin && change.amount > 0) AddCount(TaskType::GetCoinTask, change.amount);
}

void TaskControl::RecountSpecialLevels() {
    const NormalLevelControl& path = NormalLevelControl::Instance();
    for (int level = 1; level <= LevelControl::Instance().CurMaxLevelIndex() - 2; ++level)
        if (const LevelConfig* row = path.GetRealLvConfig(level)) Data().comSpecialLvNum += row->Difficult != 0;
}

// ---- what was done

int TaskControl::Count(TaskType type) const {
    const LevelControl& levels = LevelControl::Instance();
    if (type == TaskType::ComLevelTask) return std::max(levels.CurMaxLevelIndex(), levels.CurLevelIndex()) - 1;
    if (type == TaskType::GetSkinTask) return NewSkinUIControl::Instance().CurUnlockSkinNum();
    const auto* counter = std::ranges::find(counters, type, &std::remove_reference_t<decltype(*counters)>::type);
    return counter == std::end(counters) ? 0 : Data().*counter->count;
}

bool TaskControl::IsReached(TaskType type, int target) const {
    return type == TaskType::RankTask ? Count(type) <= target : Count(type) >= target;
}

void TaskControl::SetCount(TaskType type, int count) {
    for (const auto& counter : counters)
        if (counter.type == type) Data().*counter.count = count;
    if (CheckHaveComTask(type)) MsgDispatcher::SendMessage(GlobalEventType::RrfreshTaskRedPointShow, true);
}

void TaskControl::NoteRank(int rank) {
    const int best = Data().maxTopRank;
    if (best < 1 || rank < best) SetCount(TaskType::RankTask, rank);
}

// ---- the open tasks

void TaskControl::BuildShowItemList() {
    for (int place = TableOf<TaskTypeConfig>().Count(); place > 0; --place) InitTypeTasks(TypeAt(place));
    const std::vector<int> waiting = waitGetTaskIds;
    for (size_t i = waiting.size(); i-- > 0;) InsertInShowItemList(0, waiting[i]);
}

/// Opens the first row of the chain that is not collected yet.
void TaskControl::InitTypeTasks(TaskType type) {
    if (type == TaskType::ArchiPointTask) return;
    const bool hasRanks = Features().isShowRank && !AdjustToolMono::Instance().isRemoveRankTask;
    if (type == TaskType::RankTask && !hasRanks) return;

    const std::vector<const TaskConfig*> chain = ChainOf(type);
    for (const TaskConfig* row : chain) {
        const bool isReached = IsReached(type, row->TaskTarget);
        if (isReached && Has(CurGetTaskIds(), row->TaskID)) continue;
        if (isReached) {
            AddWaitGetTaskIDs(row->TaskID);
            AddHaveComTipTask(row->TaskID);
        }
        InsertInShowItemList(0, row->TaskID);
        return AddTaskList(*row);
    }
    if (chain.empty()) return;
    AddOnce(showItemList, chain.back()->TaskID);
    AddOnce(alreadComOverTask, chain.back()->TaskID);
}

bool TaskControl::CheckHaveComTask(TaskType type) const {
    if (!AreTasksOpen()) return false;
    const auto open = std::ranges::find_if(taskList, [&](const auto& task) { return task.second.Type() == type; });
    return open != taskList.end() && open->second.CheckTaskCom();
}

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
    return std::ranges::any_of(taskList, [](const auto& task) { return task.second.CheckTaskCom(); });
}

// ---- rows as the task screen shows them

bool TaskControl::AddWaitGetTaskIDs(int id) {
    if (Has(waitGetTaskIds, id)) return false;
    waitGetTaskIds.push_back(id);
    InsertInShowItemList(0, id);
    return true;
}

void TaskControl::RemoveWaitGetTaskIDs(int id) {
    if (!IsBox(id)) std::erase(waitGetTaskIds, id);
}

void TaskControl::InsertInShowItemList(int index, int id) {
    if (IsBox(id)) return;
    std::erase(showItemList, id);
    showItemList.insert(showItemList.begin() + std::clamp(index, 0, int(showItemList.size())), id);
}

void TaskControl::SortShowItemList() {
    std::ranges::stable_partition(showItemList, [&](int id) {
        const auto open = taskList.find(id);
        return open != taskList.end() && open->second.CheckTaskCom();
    });
}

const TaskConfig* TaskControl::RefreshNextTask(int id, int showIndex) {
    const TaskConfig* next = TableOf<TaskConfig>().Find(id + 1);
    const bool isPlace = showIndex >= 0 && showIndex < int(showItemList.size());
    if (!next || !isPlace || Has(showItemList, next->TaskID)) return nullptr;
    showItemList[size_t(showIndex)] = next->TaskID;
    return next;
}

void TaskControl::AddInCurGetTaskIds(int id) { AddOnce(Data().curGetTaskIds, id); }

// ---- boxes that points open

/// Of the nearest box when there are not so many.
int TaskControl::BoxTarget(int index) const {
    const std::vector<const TaskConfig*> boxes = ChainOf(TaskType::ArchiPointTask);
    return boxes.empty() ? 0 : boxes[size_t(std::clamp(index, 0, int(boxes.size()) - 1))]->TaskTarget;
}

int TaskControl::CurMaxArchPointV() const { return BoxTarget(AchiBoxStartIndex() + shownBoxes - 1); }

float TaskControl::ArchPointVPro() const {
    const auto step = float(BoxTarget(0));
    const auto beyond = float(Count(TaskType::ArchiPointTask) - BoxTarget(AchiBoxStartIndex()));
    return step > 0 ? (step + beyond) / (shownBoxes * step) : 0;
}

}  // namespace watersort

#pragma once
#include "framework/controllers/control_base.h"
#include "watersort/player/items/item_changes.h"
#include "watersort/player/tasks/task_base.h"
#include "watersort/player/tasks/task_manager.h"

#include <map>
#include <vector>

namespace watersort {

/// The long goals of the game. Each type of task is a chain of rows with higher and higher targets, of which one is
/// open at a time. Whatever a player does for them is counted here:
///
///     TaskControl::Instance().AddCount(TaskType::VideoPlayTask);
class TaskControl : public ControlBase<TaskControl>, public IControl {
public:
    void OnInit() override;

    // ---- what was done

    /// How far the player is with tasks of that type. For ranks less is better.
    int Count(TaskType type) const;
    bool IsReached(TaskType type, int target) const;
    void AddCount(TaskType type, int amount = 1) { SetCount(type, Count(type) + amount); }
    /// Of the types that are counted here: levels and skins are counted by whoever has them.
    void SetCount(TaskType type, int count);
    void NoteRank(int rank);

    // ---- the open tasks

    /// The rows of a type, each with a higher target than the one before.
    static std::vector<const TaskConfig*> ChainOf(TaskType type);

    /// Rows whose target is watched, by their number.
    const std::map<int, TaskBase>& TaskList() const { return taskList; }
    void AddTaskList(const TaskConfig& row) { taskList.try_emplace(row.TaskID, row); }
    void RemoveTaskList(int id) { taskList.erase(id); }

    bool CheckHaveComTask(TaskType type) const;
    /// A reached one that the player has not been told of, or 0. The caller tells him and says so.
    int NextComTip() const;
    void AddHaveComTipTask(int id);
    /// Home shows whether there are rewards to collect. Then nobody has to tell the player of them any more.
    void CheckTaskRedPoint();
    /// Any of them is reached.
    bool CheckHaveNeedPopTipTask() const;

    // ---- rows as the task screen shows them

    std::vector<int> showItemList;
    std::vector<int> waitGetTaskIds;     ///< reached, and not collected
    std::vector<int> alreadComOverTask;  ///< the last ones of chains that are done

    /// False when it waits already.
    bool AddWaitGetTaskIDs(int id);
    void RemoveWaitGetTaskIDs(int id);
    /// Also moves one that stands there. The boxes that points open are never among them.
    void InsertInShowItemList(int index, int id);
    void RemoveShowItemList(int id) { std::erase(showItemList, id); }
    /// Those with a reward come first.
    void SortShowItemList();
    /// Puts the next row of the chain at that place. None when there is none, or it stands there already.
    const TaskConfig* RefreshNextTask(int id, int showIndex);

    const std::vector<int>& CurGetTaskIds() const { return Data().curGetTaskIds; }
    void AddInCurGetTaskIds(int id);

    // ---- boxes that points open; four are shown

    int AchiBoxStartIndex() const { return Data().achiBoxStartIndex; }
    void SetAchiBoxStartIndex(int index) { Data().achiBoxStartIndex = index; }
    int CurMaxArchPointV() const;
    /// How full the bar across the four is.
    float ArchPointVPro() const;
    Vec3 curArchiPointFlyStartPos{0};

private:
    static TaskData& Data();
    void OnItemChange(const ItemChange& change);
    void RecountSpecialLevels();
    void BuildShowItemList();
    void InitTypeTasks(TaskType type);
    int BoxTarget(int index) const;

    std::map<int, TaskBase> taskList;
    std::vector<int> haveComTipTasks;
};

}  // namespace watersort

#pragma once
#include "common/items/stock.h"
#include "engine/core/math.h"
#include "framework/controllers/control_base.h"
#include "watersort/player/items/item_changes.h"
#include "watersort/player/skins/skin_config.h"
#include "watersort/player/tasks/task_base.h"
#include "watersort/player/tasks/task_manager.h"

#include <map>
#include <vector>

namespace watersort {

/// Manages the long-term tasks. Each type is a chain of tasks with increasing targets, of which one is open at a time.
/// Code that notices progress adds it here:
///
///     TaskControl::Instance().AddCount(TaskType::GetTreasureTask);
class TaskControl : public ControlBase<TaskControl>, public IControl {
public:
    void OnInit() override;

    // ---- progress

    /// Returns the player's progress with a type of tasks. For ranks, less is better.
    int Count(TaskType type) const;
    bool IsReached(TaskType type, int target) const;
    void AddCount(TaskType type, int amount = 1) { SetCount(type, ClampedSum(Count(type), amount)); }
    /// Sets the progress. Has no effect on levels and skins, which are counted elsewhere.
    void SetCount(TaskType type, int count);
    void NoteRank(int rank);

    // ---- the open tasks

    /// Returns the tasks of a type, each with a higher target than the one before.
    static std::vector<const TaskConfig*> ChainOf(TaskType type);

    /// Returns the tasks that the player can currently work on, by their id.
    const std::map<int, TaskBase>& TaskList() const { return taskList; }

    bool CheckHaveComTask(TaskType type) const;
    /// Returns the id of a reached task that the player hasn't been told about, or 0. The caller tells the player, and
    /// then calls AddHaveComTipTask().
    int NextComTip() const;
    void AddHaveComTipTask(int id);
    /// Updates the badge at home for rewards that can be collected. Since the badge tells the player about them, the
    /// reached tasks no longer need a message.
    void CheckTaskRedPoint();
    /// Returns whether any task is reached or any box can be opened.
    bool CheckHaveNeedPopTipTask() const;

    // ---- rewards

    TaskState StateOf(const TaskConfig& task) const;
    /// Pays the reward of a reached task once, and opens the next task of its chain. The points fly to their counter,
    /// starting at `from`.
    bool Collect(const TaskConfig& task, Vec3 from);

    /// Returns the tasks in the order of the screen: first those with a reward to collect, last the finished chains.
    const std::vector<int>& ShowItemList();

    // ---- boxes for task points, of which four are shown

    static constexpr int shownBoxes = 4;
    int AchiBoxStartIndex() const { return Data().achiBoxStartIndex; }
    /// Returns the box at a position on the bar of task points, from 0 on the left, or nullptr if there is none.
    const TaskConfig* ShownBox(int place) const;
    int CurMaxArchPointV() const;
    /// Returns how full the bar across the four boxes is; 1 is full.
    float ArchPointVPro() const;
    Vec3 curArchiPointFlyStartPos{0};

private:
    static TaskData& Data();
    void OnItemChange(const ItemChange& change);
    void OnVideo() { AddCount(TaskType::VideoPlayTask); }
    void OnSkin(const NewSkinConfig&) { TellIfReached(TaskType::GetSkinTask); }
    void TellIfReached(TaskType type) const;
    void RecountSpecialLevels();
    void InitTypeTasks(TaskType type);
    void MoveBoxesOn();
    int BoxTarget(int index) const;

    std::map<int, TaskBase> taskList;
    std::vector<int> showItemList;
    std::vector<int> haveComTipTasks;
};

}  // namespace watersort

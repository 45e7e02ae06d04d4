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

/// The long goals of the game. Each type of task is a chain of rows with higher and higher targets, of which one is
/// open at a time. Whatever a player does for them is counted here:
///
///     TaskControl::Instance().AddCount(TaskType::GetTreasureTask);
class TaskControl : public ControlBase<TaskControl>, public IControl {
public:
    void OnInit() override;

    // ---- what was done

    /// How far the player is with tasks of that type. For ranks less is better.
    int Count(TaskType type) const;
    bool IsReached(TaskType type, int target) const;
    void AddCount(TaskType type, int amount = 1) { SetCount(type, AddedTo(Count(type), amount)); }
    /// Of the types that are counted here: levels and skins are counted by whoever has them.
    void SetCount(TaskType type, int count);
    void NoteRank(int rank);

    // ---- the open tasks

    /// The rows of a type, each with a higher target than the one before.
    static std::vector<const TaskConfig*> ChainOf(TaskType type);

    /// Rows whose target is watched, by their number.
    const std::map<int, TaskBase>& TaskList() const { return taskList; }

    bool CheckHaveComTask(TaskType type) const;
    /// A reached one that the player has not been told of, or 0. The caller tells him and says so.
    int NextComTip() const;
    void AddHaveComTipTask(int id);
    /// Home shows whether there are rewards to collect. Then nobody has to tell the player of them any more.
    void CheckTaskRedPoint();
    /// Any of them is reached, or a box can be opened.
    bool CheckHaveNeedPopTipTask() const;

    // ---- their rewards

    TaskState StateOf(const TaskConfig& task) const;
    /// Pays a task that is reached, once, and goes on to the next of its chain. The points fly off from that place.
    bool Collect(const TaskConfig& task, Vec3 from);

    /// The tasks as the screen shows them: first those with a reward, last the ends of chains.
    const std::vector<int>& ShowItemList();

    // ---- boxes that points open; four are shown

    static constexpr int shownBoxes = 4;
    int AchiBoxStartIndex() const { return Data().achiBoxStartIndex; }
    /// None when there are not so many.
    const TaskConfig* ShownBox(int place) const;
    int CurMaxArchPointV() const;
    /// How full the bar across the four is.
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

#pragma once
#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "parking/parking.h"

#include <string>
#include <vector>

namespace parking {

/// What a task counts. The table has one row for each kind.
enum class TaskKind {
    GetGold = 1,
    OutCar,
    ImpactOBS,
    FinishNormalLevel,
    OutBigCar,
    FinishCLGLevel,
    UnlockNewSkin,
    ImpactCar,
};

struct GameTaskConfig {
    int id = 0, target = 0, reward = 0;
    std::string icon, name_key;
    int UniqueID() const { return id; }
};
DESCRIBE(GameTaskConfig, id, target, reward, icon, name_key)

struct GameTask {
    int taskID = 0, taskProgress = 0;
    double refreshTimer = 0;  ///< time from which the task is offered, in seconds
    int LeftTimer();
};
DESCRIBE(GameTask, taskID, taskProgress, refreshTimer)

struct GameTaskGroup {
    std::vector<GameTask> gameTasks;                                    ///< always three
    int beforeProgress1 = 0, beforeProgress2 = 0, beforeProgress3 = 0;  ///< progress that the player saw last
    int& SeenProgress(size_t place) {
        return place == 0 ? beforeProgress1 : place == 1 ? beforeProgress2 : beforeProgress3;
    }
};
DESCRIBE(GameTaskGroup, gameTasks, beforeProgress1, beforeProgress2, beforeProgress3)

/// The player's three tasks. They are done in the yards and paid in the village.
class GameTaskDataManager : public RecordManager<GameTaskGroup> {
public:
    GameTaskDataManager() : RecordManager("GameTaskDataManager") {}

    /// Chooses new tasks for empty places in the list. The tables must be loaded.
    void Prepare();
    /// Adds progress to the current task of this kind, if there is one. Doesn't save it at once, since cars leave every
    /// second; it is saved together with the next other change.
    void AddTaskProgress(TaskKind kind, int amount = 1);
    /// Replaces a task by another one, which is only offered after a while if `waits` is true.
    void FinishTask(int task, bool waits);
    void ResetTaskTimer(int task);
    /// Whether any task is completed, so that its reward can be collected.
    bool IsAnyComplete();

private:
    void OnGold(int amount) { AddTaskProgress(TaskKind::GetGold, amount); }
    void OnSkin() { AddTaskProgress(TaskKind::UnlockNewSkin); }
    /// Returns the kinds that are not among the current tasks. Leaves out UnlockNewSkin if the player owns all skins.
    std::vector<int> FreeKinds() const;
};

inline GameTaskDataManager& Tasks() { return DataManagerPool::Of<GameTaskDataManager>(); }

}  // namespace parking

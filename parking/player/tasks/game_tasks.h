#pragma once
#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "parking/parking.h"

#include <string>
#include <vector>

namespace parking {

/// What tasks count. Each row of their table is the task of one kind.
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
    double refreshTimer = 0;  ///< offered from then on, in seconds
    int LeftTimer();
};
DESCRIBE(GameTask, taskID, taskProgress, refreshTimer)

struct GameTaskGroup {
    std::vector<GameTask> gameTasks;                                    ///< always three
    int beforeProgress1 = 0, beforeProgress2 = 0, beforeProgress3 = 0;  ///< as last seen by the player
    int& SeenProgress(size_t place) {
        return place == 0 ? beforeProgress1 : place == 1 ? beforeProgress2 : beforeProgress3;
    }
};
DESCRIBE(GameTaskGroup, gameTasks, beforeProgress1, beforeProgress2, beforeProgress3)

/// Three tasks at a time. They are counted in the yards, and paid in the village.
class GameTaskDataManager : public RecordManager<GameTaskGroup> {
public:
    GameTaskDataManager() : RecordManager("GameTaskDataManager") {}

    /// Deals the tasks that are missing. Once the tables are there.
    void Prepare();
    /// Saved with whatever is saved next: cars leave by the second.
    void AddTaskProgress(TaskKind kind, int amount = 1);
    /// Another one takes its place; after a wait, if it is to.
    void FinishTask(int task, bool waits);
    void ResetTaskTimer(int task);
    /// A reward can be taken.
    bool IsAnyComplete();

private:
    void OnGold(int amount) { AddTaskProgress(TaskKind::GetGold, amount); }
    void OnSkin() { AddTaskProgress(TaskKind::UnlockNewSkin); }
    /// Kinds that no place has; without new skins when none is left.
    std::vector<int> FreeKinds() const;
};

inline GameTaskDataManager& Tasks() { return DataManagerPool::Of<GameTaskDataManager>(); }

}  // namespace parking

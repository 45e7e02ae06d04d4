#pragma once
#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "parking/parking.h"

namespace parking {

/// The reward of a level, and the points that it adds towards the next courtyard skin.
struct LevelConfig {
    int id = 0, reward = 0, skin_value = 0;
    int UniqueID() const { return id; }
};
DESCRIBE(LevelConfig, id, reward, skin_value)

struct CurrentLevels {
    int currentid = 1;  ///< number of the next level to be played
    int unlocklevel = 1;
    int CumulativeFinish = 0;  ///< points collected towards the next courtyard skin
};
DESCRIBE(CurrentLevels, currentid, unlocklevel, CumulativeFinish)

/// The player's progress in the numbered levels.
class LevelDatamanager : public RecordManager<CurrentLevels> {
public:
    LevelDatamanager() : RecordManager("LevelDatamanager") {}

    void UpdateDataCallBack(const std::string& text) override;
    void OnSave() override;
    /// Moves on to the next level, and adds the points of the current one towards the next courtyard skin.
    void NextLevel();
    /// Makes this the next level to be played. For testers.
    void Jump(int level);
};

inline LevelDatamanager& Levels() { return DataManagerPool::Of<LevelDatamanager>(); }
/// Returns the number of the next level. It keeps growing, while the yards repeat.
inline int CurrentLevel() { return Levels().data.currentid; }

/// Returns the number of a level's yard. After the last yard the second half of them repeats.
int LayoutOf(int level, int lastLayout);
int LayoutOf(int level);
/// Returns the reward and points of a level. They repeat together with the yards.
LevelConfig ConfigOfLevel(int level);

}  // namespace parking

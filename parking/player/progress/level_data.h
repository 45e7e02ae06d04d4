#pragma once
#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "parking/parking.h"

namespace parking {

/// What a level pays, and its share in the courtyard that is being earned.
struct LevelConfig {
    int id = 0, reward = 0, skin_value = 0;
    int UniqueID() const { return id; }
};
DESCRIBE(LevelConfig, id, reward, skin_value)

struct CurrentLevels {
    int currentid = 1;  ///< to be played next
    int unlocklevel = 1;
    int CumulativeFinish = 0;  ///< shares in the courtyard that is being earned
};
DESCRIBE(CurrentLevels, currentid, unlocklevel, CumulativeFinish)

/// How far the player has come.
class LevelDatamanager : public RecordManager<CurrentLevels> {
public:
    LevelDatamanager() : RecordManager("LevelDatamanager") {}

    void UpdateDataCallBack(const std::string& text) override;
    void OnSave() override;
    /// That level was won. Its share counts.
    void NextLevel();
    /// For developers.
    void Jump(int level);
};

inline LevelDatamanager& Levels() { return DataManagerPool::Of<LevelDatamanager>(); }
/// The number of the level that is played next, however often the yards come again.
inline int CurrentLevel() { return Levels().data.currentid; }

/// Which yard a level has: after the last one the later half comes again and again.
int LayoutOf(int level, int lastLayout);
int LayoutOf(int level);
/// The row of its yard.
LevelConfig ConfigOfLevel(int level);

}  // namespace parking

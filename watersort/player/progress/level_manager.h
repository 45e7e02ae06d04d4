#pragma once
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "watersort/player/progress/level_data.h"

namespace watersort {

/// Saves the player's progress on the numbered path.
class LevelManager : public RecordManager<LevelData> {
public:
    LevelManager() : RecordManager("LevelManager") {}

private:
    LevelData NewRecord() const override;
    LevelData Read(const std::string& text) const override;
};
inline LevelData& SavedProgress() { return DataManagerPool::Of<LevelManager>().data; }
/// Returns the highest level of the path that the player has reached. As soon as a level is won, this is the next one.
int ReachedLevel();

}  // namespace watersort

#include "watersort/player/progress/level_manager.h"

#include "watersort/base/tables/setting_config.h"

#include <algorithm>

namespace watersort {

LevelData LevelManager::NewRecord() const { return ReadLevelData("", Setting().initCoinNum); }

LevelData LevelManager::Read(const std::string& text) const {
    RecordManager::Read(text);  // throws if the text is not a record
    return ReadLevelData(text, Setting().initCoinNum);
}

int ReachedLevel() { return std::max(SavedProgress().curMaxLevelIndex, SavedProgress().curleveIndex); }

}  // namespace watersort

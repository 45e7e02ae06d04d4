#include "sorting/player/progress/level_data.h"

#include "framework/exception.h"
#include "framework/platform/platform_services.h"
#include "sorting/player/progress/level_path.h"

namespace sorting {

/// Puts all things back into their baskets if another version of the game wrote the save, since its closets may differ.
LevelData LevelDataManager::Read(const std::string& text) const {
    LevelData read = RecordManager::Read(text);
    if (read.CurrentLevel < 1) throw GameFrameException("it contains no current level");
    if (read.appVersion != PlatformServices::Current().VersionName()) read.itemPosDataDic.clear();
    return read;
}

void LevelDataManager::OnSave() {
    data.appVersion = PlatformServices::Current().VersionName();
    RecordManager::OnSave();
}

PerLevelData& RecordOfLevel(int level) {
    const auto [record, isNew] = Progress().perLevelDataDic.try_emplace(std::to_string(level));
    const ClosetConfig* closet = isNew ? ClosetOf(level) : nullptr;
    if (closet) record->second.isUnlock = closet->Chain.empty();
    return record->second;
}

}  // namespace sorting

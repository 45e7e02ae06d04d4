#include "sorting/player/progress/level_data.h"

#include "framework/exception.h"
#include "framework/platform/platform_services.h"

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

}  // namespace sorting

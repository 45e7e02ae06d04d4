/*
 * Reads the video button table on the first lookup and finds its rows by id.
 */
#include "framework/videos/video_btn_manager.h"

#include "framework/log/c_log.h"
#include "framework/tables/config_read.h"

namespace framework {

void VideoBtnManager::Load() {
    // Leaves `isLoaded` false, so the next lookup tries again.
    if (!ConfigRead::Instance().configRes) return CLog::Error("videoBtn:配置文件AB资源为null");
    table.clear();
    for (VideoBtnData& row : ConfigRead::Rows<VideoBtnData>("VideoBtnConfig"))
        if (!table.try_emplace(row.id, row).second) CLog::Error(fmt::format("表[视频表]中有相同键({})", row.id));
    isLoaded = true;
}

// The returned pointer leads into `table`, which Load clears.
const VideoBtnData* VideoBtnManager::GetVideoBtnData(int id) {
    VideoBtnManager& manager = Instance();
    if (!manager.isLoaded) manager.Load();
    const auto found = manager.table.find(id);
    if (found != manager.table.end()) return &found->second;
    CLog::Warning(fmt::format("未找到视频按钮数据===[{}]", id));
    return nullptr;
}

}  // namespace framework

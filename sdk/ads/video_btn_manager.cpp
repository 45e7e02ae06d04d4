/*
 * Finds a video button's row in the shared table and logs each id it misses.
 */
#include "sdk/ads/video_btn_manager.h"

#include "framework/log/c_log.h"

namespace sdk {

const VideoBtnData* VideoBtnManager::GetVideoBtnData(int id) {
    const VideoBtnData* row = Instance().table.Find(id);
    if (!row) CLog::Warning(fmt::format("未找到视频按钮数据===[{}]", id));
    return row;
}

}  // namespace sdk

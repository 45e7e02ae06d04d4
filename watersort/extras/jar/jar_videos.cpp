#include "watersort/extras/jar/jar_videos.h"

#include "framework/data/data_manager_pool.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/jar/save_port.h"
#include "watersort/player/tasks/task_control.h"

namespace watersort {

void JarVideos::OnTopUp(bool isWatched) {
    if (!isWatched) return;
    TaskControl::Instance().AddCount(TaskType::VideoPlayTask);
    SavePort::AddSavePortCoin(Setting().AddSavePortByAD);
    DataManagerPool::Instance().SaveSoon();
    onToppedUp();
}

void JarVideos::OnEmpty(bool isWatched) {
    if (!isWatched) return;
    TaskControl::Instance().AddCount(TaskType::VideoPlayTask);
    if (SavePort::Empty() > 0) onEmptied();
}

}  // namespace watersort

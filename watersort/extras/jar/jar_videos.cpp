/*
 * Turns watched videos into coins for the jar or the player, then tells the listening screen.
 */
#include "watersort/extras/jar/jar_videos.h"

#include "framework/data/data_manager_pool.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/jar/save_port.h"

namespace watersort {

void JarVideos::OnTopUp(bool isWatched) {
    if (!isWatched) return;
    SavePort::AddSavePortCoin(Setting().AddSavePortByAD);
    DataManagerPool::Instance().SaveSoon();
    onToppedUp();
}

void JarVideos::OnEmpty(bool isWatched) {
    if (!isWatched) return;
    // An empty jar gives 0, and then the screen isn't told, so no coins fly.
    if (SavePort::Empty() > 0) onEmptied();
}

}  // namespace watersort

/*
 * Sets up what levels share, and changes the coins in the saved progress. Data() gives direct
 * access to the record of the LevelManager, so changes through it need no copying back. The UI
 * root provides both the parent of the pool and the height from which the banner's room is
 * calculated.
 */
#include "watersort/levels/level_control.h"

#include "engine/platform/application.h"
#include "framework/data/data_manager_pool.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"
#include "sdk/ads/ads_manager.h"
#include "watersort/ads/ad_control.h"

#include <cmath>

namespace watersort {

void LevelControl::OnInit() {
    CurLevelModelType = LevelModelType::None;
    curPlayAudioID_Loop.clear();
    // Measured once here; later changes of the screen height don't reach bannerH by themselves.
    bannerH = BannerHeight();
    normalPool.CreateObjectPool("NormalPool", 50, 10, GameFrameEntry::GetModule<UIModule>().UIRoot.Get());
}

void LevelControl::OnDispose() {
    Data().isOncePassLv = false;
    normalPool.DestroyObjectPool();
}

LevelData& LevelControl::Data() const { return DataManagerPool::Instance().GetModel<LevelManager>()->data; }

void LevelControl::AddCoin(int amount) {
    Data().coinNum += amount;
    // Reported after the change, so the last argument is the new balance: 100 plus 20 reports 20
    // and 120.
    AdControl::Instance().ReportItemGet(ItemType::Coin, amount, Data().coinNum);
}

bool LevelControl::UseCoin(int amount) {
    if (Data().coinNum < amount) return false;
    Data().coinNum -= amount;
    AdControl::Instance().ReportItemCost(ItemType::Coin, amount, Data().coinNum);
    return true;
}

float LevelControl::UIScreenHeight() const {
    const Ref<Object>& root = GameFrameEntry::GetModule<UIModule>().UIRoot;
    return root ? root->transform.Height() : float(Application::Instance().Height());
}

// Cut to a whole number: 159.36 becomes 159.
float LevelControl::BannerHeight() const { return std::trunc(AdsManager::GetBannerSizeScale(1) * UIScreenHeight()); }

}  // namespace watersort

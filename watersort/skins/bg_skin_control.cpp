/*
 * Loads the background picture of the skin that the config gives as the default of its kind.
 * Without a row for that skin, it loads picture 1.
 */
#include "watersort/skins/bg_skin_control.h"

#include "framework/resources/load_helper.h"
#include "watersort/config/config_mgr.h"
#include "watersort/skins/skin_names.h"

namespace watersort {

void BgSkinControl::SetCurBgSprite(Delegate<void(ResourcesInfo&)> onLoaded) const {
    const ConfigMgr& config = ConfigMgr::Instance();
    const NewSkinConfig* skin = config.dicNewSkin.Find(config.GetDefaultSkinId(SkinType::bgSkin));
    ResLoadHelper::LoadAsset(BgPath(skin ? skin->resIndex : 1), std::move(onLoaded));
}

}  // namespace watersort

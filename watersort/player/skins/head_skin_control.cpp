/*
 * Names the images of the player's head and its frame. With country flags on, the flag replaces
 * the head, while the chosen skin stays saved; the frame is not affected.
 */
#include "watersort/player/skins/head_skin_control.h"

#include "framework/data/data_manager_pool.h"
#include "watersort/player/skins/skin_names.h"

namespace watersort {

HeadSkinControl::HeadSkinControl() : NewSkinControl(SkinType::headSkin, DataManagerPool::Of<HeadSkinManager>().data) {}
std::string HeadSkinControl::CurSkinName() const {
    const CountryFlags& flags = CountryFlags::Instance();
    return flags.isUseCountryFlg ? flags.playerCountryFlag : HeadName(CurResId());
}

HeadFrameSkinControl::HeadFrameSkinControl()
    : NewSkinControl(SkinType::headFramSkin, DataManagerPool::Of<HeadFrameSkinManager>().data) {}
std::string HeadFrameSkinControl::CurSkinName() const { return HeadFrameName(CurResId()); }

}  // namespace watersort

/*
 * Picks the images and measures of the tube skin. They all start from the skin in use, which may
 * be a lent one, and the frame and some corks also depend on whether the background is dark.
 */
#include "watersort/player/skins/cup_skin_control.h"

#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "watersort/player/skins/bg_skin_control.h"
#include "watersort/player/skins/skin_names.h"
#include "watersort/player/skins/skin_table.h"

namespace watersort {

namespace {
/// Added to the number of an image to get its version for dark backgrounds.
constexpr int onDark = 100;
bool IsDark() { return BgSkinControl::Instance().ColorAdjustType() == BgColorAdjustType::Dark; }
}  // namespace

CupSkinControl::CupSkinControl() : NewSkinControl(SkinType::cupSkin, DataManagerPool::Of<CupSkinManager>().data) {}

std::string CupSkinControl::CupInsidePath() const { return watersort::CupInsidePath(CurResId()); }
std::string CupSkinControl::CupFramePath() const {
    // Image 3 becomes 103 on a dark background.
    return watersort::CupFramePath(CurResId() + (IsDark() ? onDark : 0));
}
std::string CupSkinControl::CapName() const {
    // Only skins with isHaveSoftCap == 1 switch their cork; for others, 3 stays 3 on a dark
    // background.
    return watersort::CapName(CurResId() + (Size().isHaveSoftCap == 1 && IsDark() ? onDark : 0));
}

int CupSkinControl::CupComEffID() const { return Size().comEffID; }

const CupSizeVConfig& CupSkinControl::Size() const {
    const ConfigTable<CupSizeVConfig>& sizes = TableOf<CupSizeVConfig>();
    const CupSizeVConfig* size = sizes.Find(CurSkinConfig().id);
    if (!size) size = sizes.Find(SkinTable::Instance().GetDefaultSkinId(SkinType::cupSkin));
    // Static, because a reference to it is returned. It is used when the default skin has no
    // measures either.
    static const CupSizeVConfig none;
    return size ? *size : none;
}

}  // namespace watersort

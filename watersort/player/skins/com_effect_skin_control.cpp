/*
 * Binds the common skin logic to completion effects and to their own saved record.
 */
#include "watersort/player/skins/com_effect_skin_control.h"

#include "framework/data/data_manager_pool.h"

namespace watersort {

ComEffectSkinControl::ComEffectSkinControl()
    : NewSkinControl(SkinType::comEffectSkin, DataManagerPool::Of<ComEffectSkinManager>().data) {}

}  // namespace watersort

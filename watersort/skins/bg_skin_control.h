#pragma once
#include "common/widgets/single_class.h"
#include "engine/core/delegate.h"
#include "framework/resources/resources_info.h"
#include "watersort/watersort.h"

namespace watersort {

/// The background that the player has chosen.
class BgSkinControl : public SingleClass<BgSkinControl> {
public:
    /// Loads its picture. The callback gets it in a later frame, also when there is none.
    void SetCurBgSprite(Delegate<void(ResourcesInfo&)> onLoaded) const;
};

}  // namespace watersort

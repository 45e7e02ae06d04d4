#pragma once
#include "common/widgets/single_class.h"
#include "watersort/watersort.h"

namespace watersort {

/// Plays small demonstrations of props on a board of its own. Meanwhile the level's board is left in peace.
class ItemUseGuideUICtrl : public SingleClass<ItemUseGuideUICtrl> {
public:
    bool loadGuideLving = false;  ///< there is a demonstration
    bool isGuideAniming = false;  ///< it is pouring
};

}  // namespace watersort

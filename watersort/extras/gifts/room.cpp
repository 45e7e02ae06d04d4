/*
 * Registers the gift event's saved record directly, and adds its controller to the factory, which
 * takes ownership, in a start callback.
 */
#include "watersort/extras/gifts/room.h"

#include "watersort/base/tools/registering.h"
#include "watersort/extras/gifts/gift_level_ctrl.h"
#include "watersort/player/events/activity_level_factory.h"

namespace watersort {

void RegisterGifts() {
    RegisterSave<GiftLevelManager>();
    AtStart([] { ActivityLevelFactory::Instance().Add(Owned<ActivityLevelCtrl>(new GiftLevelCtrl())); });
}

}  // namespace watersort

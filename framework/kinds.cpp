/*
 * Registers nine component types with ComponentKinds, one call for each and in alphabetical order;
 * to add another type here takes the header that declares it and a call of its own, as no call
 * depends on another's result.
 */
#include "framework/kinds.h"

#include "framework/effects/swarm.h"
#include "framework/screens/button_scale.h"
#include "framework/spare/long_press_event_trigger.h"
#include "framework/spare/screen_shape.h"
#include "framework/spare/text_gradients.h"
#include "framework/spare/visibility.h"

namespace framework {

void RegisterFrameworkKinds() {
    ComponentKinds::Register<AdaptiveBangs>();
    ComponentKinds::Register<ButtonScale>();
    ComponentKinds::Register<CameraAdjust>();
    ComponentKinds::Register<LongPressEventTrigger>();
    ComponentKinds::Register<ReleaseVerSwitch>();
    ComponentKinds::Register<ReverseMark>();
    ComponentKinds::Register<Swarm>();
    ComponentKinds::Register<TextVerticalGradientThreeColor>();
    ComponentKinds::Register<TextVerticalGradientTwoColor>();
}

}  // namespace framework

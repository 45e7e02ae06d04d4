#include "framework/kinds.h"

#include "framework/effects/swarm.h"
#include "framework/screens/press_events.h"
#include "framework/screens/screen_shape.h"
#include "framework/screens/text_gradients.h"
#include "framework/screens/visibility.h"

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

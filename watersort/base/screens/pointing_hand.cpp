/*
 * Restarts the animation each time the object becomes visible, and stops it when the object is
 * hidden.
 */
#include "watersort/base/screens/pointing_hand.h"

#include "engine/scene/object.h"

namespace watersort {

void PointingHand::Enabled() {
    constexpr float pressed = .8f, seconds = .5f;
    transform.SetScale(1);
    // A press is two runs, down and up, so 2 presses need 4 runs.
    pressing = ScaleTo(object, pressed, seconds).Eased(Ease::Linear).OnRealTime().Yoyo(2 * presses);
    if (presses > 0) pressing.Then(Bind<&PointingHand::Hide>(this));
}

void PointingHand::Hide() { object.SetActive(false); }

}  // namespace watersort

/*
 * Starts a tween on real time that fades or scales an object in or out, and returns it so that the
 * caller can act on its end. When showing, the hidden state is set first, or else the tween would
 * have nothing to change.
 */
#include "parking/base/tips/tip_anima.h"

#include "engine/scene/object.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/looks.h"

namespace parking {

Tween PlayTipAnima(Object& object, TipAnima kind, ShowUIType way, float seconds) {
    const bool comes = way == ShowUIType::ShowIn;
    switch (kind) {
        case TipAnima::None: return {};
        case TipAnima::Alpha:
            if (comes) object.GetOrAdd<AlphaGroup>().alpha = 0;
            return FadeTo(object, comes ? 1.f : 0.f, seconds).OnRealTime();
        default: break;
    }
    // The comparisons become 0 or 1: ScaleY gives (1, 0, 1), ScaleX (0, 1, 1) and Scale (0, 0, 1).
    const Vec3 gone(kind == TipAnima::ScaleY, kind == TipAnima::ScaleX, 1);
    if (comes) object.transform.SetScale(gone);
    return ScaleTo(object, comes ? Vec3(1) : gone, seconds).OnRealTime();
}

}  // namespace parking

#pragma once
#include "engine/core/describe.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "watersort/watersort.h"

namespace watersort {

/// Animates a hand that shows where to press, while its object is visible. In a template:
///
///     <Rect name="imgGuideHand" hidden="yes"><Add type="PointingHand" presses="2"/><Image sprite="hand"/></Rect>
class PointingHand : public Component {
public:
    int presses = 0;  ///< number of presses before the hand is hidden; 0: unlimited

private:
    void Enabled() override;
    void Disabled() override { KillTween(pressing); }
    void Hide();

    Tween pressing;
};
DESCRIBE(PointingHand, presses)

}  // namespace watersort

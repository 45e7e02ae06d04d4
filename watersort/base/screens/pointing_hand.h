#pragma once
#include "engine/core/describe.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "watersort/watersort.h"

namespace watersort {

/// A hand that shows where to press, for as long as its object is shown. In a template:
///
///     <Rect name="imgGuideHand" hidden="yes"><Add type="PointingHand" presses="2"/><Image sprite="hand"/></Rect>
class PointingHand : public Component {
public:
    int presses = 0;  ///< then it hides; 0: it never tires

private:
    void Enabled() override;
    void Disabled() override { KillTween(pressing); }
    void Hide();

    Tween pressing;
};
DESCRIBE(PointingHand, presses)

}  // namespace watersort

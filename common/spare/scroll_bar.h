#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/ui/pointer.h"

namespace common {

class ScrollBarAutoRaw;

/// Content that is scrolled by a scroll bar, and that updates the bar when it is scrolled in another way.
class IScrollBarCtrl {
public:
    virtual ~IScrollBarCtrl() = default;
    virtual void SetScrollBar(ScrollBarAutoRaw& bar) = 0;
    /// Scrolls to a position from 0, where the bar begins, to 1.
    virtual void SetContentValue(float ratio) = 0;
};

enum class SliderDirection { BottomToTop = 2, TopToBottom = 3 };
constexpr NameTable<SliderDirection, 2> NamesOf(SliderDirection) {
    return {{{SliderDirection::BottomToTop, "BottomToTop"}, {SliderDirection::TopToBottom, "TopToBottom"}}};
}

/// The handle of a scroll bar, which moves inside its parent.
class ScrollBarAutoRaw : public Component, public PointerHandler {
public:
    SliderDirection direction = SliderDirection::TopToBottom;
    float barLength = 100;
    Ref<Object> objScrollRect;  ///< the object with the IScrollBarCtrl

    /// Moves the handle to a position from 0 to 1 after the content was scrolled. Ignored while the handle is dragged.
    void SetValue(float ratio);
    /// Anchors the handle at the end where the bar begins, and gives it `barLength` and the width of its parent.
    void SetRectInspectorByDirection();

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

private:
    void Enabled() override;
    void Disabled() override { isHeld = false; }
    float SlideRange() const;
    float Sign() const { return direction == SliderDirection::TopToBottom ? -1 : 1; }
    void Place(float way);

    bool isHeld = false;
    float held = 0;  ///< position of the drag, which may be beyond the bar
};
DESCRIBE(ScrollBarAutoRaw, direction, barLength, objScrollRect)

}  // namespace common

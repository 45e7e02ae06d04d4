#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/ui/pointer.h"

namespace common {

class ScrollBarAutoRaw;

/// Content that a scroll bar moves, and that moves the bar when it is moved otherwise.
class IScrollBarCtrl {
public:
    virtual ~IScrollBarCtrl() = default;
    virtual void SetScrollBar(ScrollBarAutoRaw& bar) = 0;
    /// From 0, where the bar begins, to 1.
    virtual void SetContentValue(float ratio) = 0;
};

enum class SliderDirection { BottomToTop = 2, TopToBottom = 3 };
constexpr NameTable<SliderDirection, 2> NamesOf(SliderDirection) {
    return {{{SliderDirection::BottomToTop, "BottomToTop"}, {SliderDirection::TopToBottom, "TopToBottom"}}};
}

/// The thumb of a scroll bar, which rides in its parent.
class ScrollBarAutoRaw : public Component, public PointerHandler {
public:
    SliderDirection direction = SliderDirection::TopToBottom;
    float barLength = 100;
    Ref<Object> objScrollRect;  ///< has the IScrollBarCtrl

    /// The content has moved. Ignored while the bar is held.
    void SetValue(float ratio);
    /// Hangs it on the end where it begins, with its length and the width of its parent.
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
    float held = 0;  ///< where the finger wants it
};
DESCRIBE(ScrollBarAutoRaw, direction, barLength, objScrollRect)

}  // namespace common

#pragma once
#include "engine/scene/object.h"
#include "sorting/sorting.h"

namespace sorting {

/// A button that is there while it is of use. It comes and goes in its place, so that it never lies over another one.
class ToolButton {
public:
    ToolButton() = default;
    explicit ToolButton(Object& button) : button(&button) {}

    /// At once when it isn't animated.
    void Show(bool shown, bool isAnimated = true);
    bool IsShown() const { return isShown; }
    /// Draws the eye to it.
    void Nudge();

private:
    Ref<Object> button;
    bool isShown = true;
};

}  // namespace sorting

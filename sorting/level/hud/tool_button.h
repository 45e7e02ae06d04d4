#pragma once
#include "engine/scene/object.h"
#include "sorting/sorting.h"

namespace sorting {

/// A button that is only visible while it is useful. It grows and shrinks in place, so that it never covers another.
class ToolButton {
public:
    ToolButton() = default;
    explicit ToolButton(Object& button) : button(&button) {}

    /// Shows or hides the button, at once if not animated.
    void Show(bool shown, bool isAnimated = true);
    bool IsShown() const { return isShown; }
    /// Draws attention to the button with a short pulse.
    void Nudge();

private:
    Ref<Object> button;
    bool isShown = true;
};

}  // namespace sorting

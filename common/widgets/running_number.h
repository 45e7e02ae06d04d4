#pragma once
#include "common/common.h"
#include "engine/motion/tween.h"
#include "engine/ui/text.h"

namespace common {

/// A number on the screen that counts up or down to each new value, such as the player's coins.
class RunningNumber : public Tracked {
public:
    /// Sets the text in which the number appears, and shows the value without counting up or down.
    void Show(const Ref<Text>& newText, int value);
    /// Counts from the shown value to a new one. The returned tween can be delayed or run on real time.
    Tween RunTo(int value);
    int Shown() const { return shown; }

private:
    Ref<Text> text;
    int shown = 0;
    Tween running;
};

}  // namespace common

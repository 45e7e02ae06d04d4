#pragma once
#include "common/common.h"
#include "engine/motion/tween.h"
#include "engine/ui/text.h"

namespace common {

/// A number on the screen that runs to each new value, such as that of the player's coins.
class RunningNumber : public Tracked {
public:
    /// At once.
    void Show(const Ref<Text>& newText, int value);
    /// From what is shown. The count may wait, or run on real time.
    Tween RunTo(int value);
    int Shown() const { return shown; }

private:
    Ref<Text> text;
    int shown = 0;
    Tween running;
};

}  // namespace common

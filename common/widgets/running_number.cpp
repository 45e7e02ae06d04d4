/*
 * Counts by showing a rounded value between the old and the new number on each tween update; a new
 * count starts from the number shown at that moment.
 */
#include "common/widgets/running_number.h"

#include <cmath>
#include <string>

namespace common {

void RunningNumber::Show(const Ref<Text>& newText, int value) {
    text = newText;
    shown = value;
    if (text) text->SetWords(std::to_string(value));
}

Tween RunningNumber::RunTo(int value) {
    constexpr float seconds = .5f;
    KillTween(running);
    running = Change(*this, 0, 1, seconds, [this, from = double(shown), value](float share) {
        Show(text, int(std::lround(std::lerp(from, double(value), double(share)))));
    });
    return running;
}

}  // namespace common

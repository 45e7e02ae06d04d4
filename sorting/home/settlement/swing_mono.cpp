/*
 * Moves the pointer between the outer borders and keeps the factor of the section below it for
 * GetRatio().
 */
#include "sorting/home/settlement/swing_mono.h"

#include <algorithm>

namespace sorting {

void SwingMono::Created() {
    if (!ratioRect.empty() && ratioRect.front()) x = MarkX(0);
}

void SwingMono::Step(float seconds) {
    if (isStopped || !Arrow || ratioRect.size() < 2) return;
    const float left = MarkX(0), right = MarkX(ratioRect.size() - 1);
    // A ratioRate of 2 gives 120 units per second at any frame rate.
    x += direction * ratioRate * seconds * 60;
    if (x >= right || x <= left) direction = x >= right ? -1 : 1;
    x = std::clamp(x, left, right);
    Arrow->transform.SetAnchoredPosition({x, Arrow->transform.AnchoredPosition().y});
    for (size_t i = 0; i + 1 < ratioRect.size() && i < ratio.size(); ++i)
        if (MarkX(i) <= x && x <= MarkX(i + 1)) {
            currentRatio = ratio[i];
            return;
        }
}

}  // namespace sorting

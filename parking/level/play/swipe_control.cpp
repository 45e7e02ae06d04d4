/*
 * Turns one-finger touches into log lines: Step keeps the point where a touch began and, when it
 * ends, hands both points to NameOfSwipe with the limit that Started derived from the window
 * height.
 */
#include "parking/level/play/swipe_control.h"

#include "engine/platform/input.h"
#include "engine/platform/window.h"
#include "framework/log/c_log.h"

#include <string>

namespace parking {

std::string_view NameOfSwipe(Vec2 from, Vec2 to, float least) {
    const Vec2 way = to - from, size = abs(way);
    // The axes are tested separately: with a limit of 100, a movement of (90, 90) is still a tap.
    if (size.x <= least && size.y <= least) return "Tap";
    if (size.x > size.y) return way.x > 0 ? "Right Swipe" : "Left Swipe";
    return way.y > 0 ? "Up Swipe" : "Down Swipe";
}

void SwipeControl::Started() {
    constexpr int percentOfHeight = 15;
    // Multiplies before the integer division: a height of 1080 gives 162.
    minSwipeDistance = float(Window::Instance().Height() * percentOfHeight / 100);
}

void SwipeControl::Step(float) {
    const std::vector<Touch>& touches = Input::Instance().touches;
    if (touches.size() != 1) return;
    const Touch& touch = touches.front();
    if (touch.phase == TouchPhase::Began) touchStart = touch.position;
    if (touch.phase == TouchPhase::Ended)
        CLog::Log(std::string(NameOfSwipe(touchStart, touch.position, minSwipeDistance)));
}

}  // namespace parking

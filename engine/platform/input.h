#pragma once
#include "engine/core/math.h"
#include "engine/core/session.h"

#include <string>
#include <vector>

namespace engine {

enum class TouchPhase { Began, Moved, Stationary, Ended, Cancelled };

struct Touch {
    TouchPhase phase = TouchPhase::Began;
    Vec2 position{0};  ///< pixels from the lower left
    Vec2 movement{0};
};

struct KeyEvent {
    int key = 0;  ///< SDL key code
    bool isDown = true, isRepeated = false;
};

/// The pointer and the keys as they are in this frame. The left mouse button is the first touch, up to and including
/// the frame in which it is released.
class Input : public Single<Input> {
public:
    std::vector<Touch> touches;
    Vec2 pointer{0};
    Vec2 wheel{0};  ///< notches since the last frame
    std::vector<KeyEvent> keys;
    std::string typed;  ///< text entered since the last frame, UTF-8

    bool IsPointerDown() const { return !touches.empty() && touches[0].phase != TouchPhase::Ended; }
    bool WentDown() const { return !touches.empty() && touches[0].phase == TouchPhase::Began; }
};

}  // namespace engine

#pragma once
#include "engine/core/math.h"
#include "engine/core/session.h"

#include <string>
#include <string_view>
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

/// Pointer and keyboard state of the current frame. The left mouse button is the first touch, up to and including the
/// frame in which it is released. A touch counts as still until it has moved a few pixels, so that a trembling finger
/// still taps and the first reported movement already shows the direction.
class Input : public Single<Input> {
public:
    std::vector<Touch> touches;
    Vec2 pointer{0};
    Vec2 wheel{0};  ///< notches since the last frame
    std::vector<KeyEvent> keys;
    std::string typed;      ///< text entered since the last frame, UTF-8
    std::string composing;  ///< text that the input method has not committed yet

    bool IsPointerDown() const { return !touches.empty() && touches[0].phase < TouchPhase::Ended; }
    bool WentDown() const { return !touches.empty() && touches[0].phase == TouchPhase::Began; }

    /// Begins text input. `place` is where the text appears, in pixels from the lower left. The input method shows its
    /// suggestions beside it.
    void StartText(Rect place);
    void StopText();

    // ---- reported by the window, or by a test in its place; takes effect in the next frame

    void MovePointer(Vec2 position);
    void PressPointer(bool isDown);
    void TurnWheel(Vec2 notches);
    void ChangeKey(KeyEvent event);
    void Type(std::string_view text);
    void Compose(std::string_view text);
    /// Call this when the window loses focus. Cancels the current press and forgets all other new input.
    void Forget();

    void BeginFrame();

private:
    struct PointerState {
        Vec2 position{0};
        bool isDown = false;
    };
    PointerState now;                   ///< pointer in this frame
    std::vector<PointerState> pending;  ///< changes of the pointer since this frame began, in order
    const PointerState& Latest() const { return pending.empty() ? now : pending.back(); }

    Vec2 nextWheel{0};
    std::vector<KeyEvent> nextKeys;
    std::string nextTyped;
    bool isCancelled = false;
    Vec2 pressPosition{0};
    bool hasMoved = false;  ///< the current touch has moved further than a trembling finger would
};

}  // namespace engine

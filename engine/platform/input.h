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

/// The pointer and the keys as they are in this frame. The left mouse button is the first touch, up to and including
/// the frame in which it is released. A touch counts as still until it has gone some pixels: so a tap stays a tap, and
/// who looks where a finger goes sees a direction with its first move.
class Input : public Single<Input> {
public:
    std::vector<Touch> touches;
    Vec2 pointer{0};
    Vec2 wheel{0};  ///< notches since the last frame
    std::vector<KeyEvent> keys;
    std::string typed;      ///< text entered since the last frame, UTF-8
    std::string composing;  ///< what the input method is still putting together; not part of the text yet

    bool IsPointerDown() const { return !touches.empty() && touches[0].phase < TouchPhase::Ended; }
    bool WentDown() const { return !touches.empty() && touches[0].phase == TouchPhase::Began; }

    /// Text is being entered here, in pixels from the lower left: the input method shows its choices beside it.
    void StartText(Rect place);
    void StopText();

    // ---- told by the window, or by whoever plays in its place; counts from the next frame on

    void MovePointer(Vec2 position);
    void PressPointer(bool isDown);
    void TurnWheel(Vec2 notches);
    void ChangeKey(KeyEvent event);
    void Type(std::string_view text);
    void Compose(std::string_view text);
    /// The window is no longer in front: a press under way is cancelled, the rest forgotten.
    void Forget();

    void BeginFrame();

private:
    struct PointerState {
        Vec2 position{0};
        bool isDown = false;
    };
    PointerState now;                   ///< as of this frame
    std::vector<PointerState> pending;  ///< since then, in order
    const PointerState& Latest() const { return pending.empty() ? now : pending.back(); }

    Vec2 nextWheel{0};
    std::vector<KeyEvent> nextKeys;
    std::string nextTyped;
    bool isCancelled = false;
    Vec2 pressPosition{0};
    bool hasMoved = false;  ///< the touch under way, further than a still finger trembles
};

}  // namespace engine

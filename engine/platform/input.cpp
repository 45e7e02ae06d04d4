/*
 * Gathers the events that arrive between frames and turns them into the state that one frame sees.
 * Pointer changes queue up in `pending`, while wheel, keys and typed text collect in the `next...`
 * members. BeginFrame moves them into the public members, so these stay the same during a frame.
 * Only `composing` changes at once.
 */
#include "engine/platform/input.h"

#include "engine/platform/window.h"

#include <SDL.h>

#include <utility>

namespace engine {

namespace {
constexpr float slop = 1 / 12.f;  ///< inches
}

void Input::StartText(Rect place) {
    const Window& window = Window::Instance();
    if (!window.IsOpen()) return;
    int width = 0, height = 0;
    SDL_GetWindowSize(window.Handle(), &width, &height);
    const Vec2 unit = Vec2(width, height) / window.Size();
    // Window rows count from the top. In a window 600 pixels high, a place from y 100 to 120
    // begins at 600 - 120 = 480.
    const Vec2 corner = Vec2(place.min.x, float(window.Height()) - place.Max().y) * unit;
    const Vec2 size = place.size * unit;
    const SDL_Rect area{int(corner.x), int(corner.y), int(size.x), int(size.y)};
    SDL_SetTextInputRect(&area);
    SDL_StartTextInput();
}

void Input::StopText() {
    composing.clear();
    if (Window::Instance().IsOpen()) SDL_StopTextInput();
}

void Input::MovePointer(Vec2 position) { pending.push_back({position, Latest().isDown}); }

void Input::PressPointer(bool isDown) { pending.push_back({Latest().position, isDown}); }

void Input::TurnWheel(Vec2 notches) { nextWheel += notches; }

void Input::ChangeKey(KeyEvent event) { nextKeys.push_back(event); }

void Input::Type(std::string_view text) {
    nextTyped += text;
    composing.clear();
}

void Input::Compose(std::string_view text) { composing = text; }

void Input::Forget() {
    // `|=` keeps a cancellation that no frame has reported yet, because a second call finds
    // `now.isDown` already false.
    isCancelled |= now.isDown;
    now = {Latest().position, false};
    pending.clear();
    std::erase_if(nextKeys, [](const KeyEvent& event) { return event.isDown; });  // keeps releases of pressed keys
    nextTyped.clear();
    composing.clear();
    nextWheel = Vec2(0);
}

void Input::BeginFrame() {
    wheel = std::exchange(nextWheel, Vec2(0));
    keys.swap(nextKeys);
    nextKeys.clear();
    typed.swap(nextTyped);
    nextTyped.clear();

    touches.clear();
    if (std::exchange(isCancelled, false)) {
        touches.push_back({TouchPhase::Cancelled, hasMoved ? now.position : pressPosition});
        return;
    }
    // A press and its release are never in the same frame, and each is reported at its own position.
    const PointerState before = now;
    // Stops after the first change of the button. Of a queued move, press, move and release, this
    // frame takes two and the next frame the other two.
    size_t taken = 0;
    while (taken < pending.size() && now.isDown == before.isDown) now = pending[taken++];
    pending.erase(pending.begin(), pending.begin() + ptrdiff_t(taken));
    pointer = now.position;

    if (!now.isDown && !before.isDown) return;
    if (!before.isDown) {
        pressPosition = now.position;
        hasMoved = false;
    }
    // At 96 dpi the slop is 8 pixels. After a press at x = 100, a pointer at 105 is still reported
    // at 100. At 110 it is reported there, with the whole movement of 10.
    const Vec2 seenBefore = hasMoved ? before.position : pressPosition;
    hasMoved = hasMoved || glm::distance(now.position, pressPosition) > slop * Window::Instance().Dpi();
    const Vec2 seen = hasMoved ? now.position : pressPosition;
    Touch touch{TouchPhase::Stationary, seen, seen - seenBefore};
    if (!before.isDown)
        touch.phase = TouchPhase::Began;
    else if (!now.isDown)
        touch.phase = TouchPhase::Ended;
    else if (seen != seenBefore)
        touch.phase = TouchPhase::Moved;
    touches.push_back(touch);
}

}  // namespace engine

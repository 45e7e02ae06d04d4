/*
 * Turns the input state of each step into calls of the listeners: first the pointer, then the
 * wheel, then the keys. The pointer part remembers where a touch began and whether that was on a
 * widget, which later phases and listeners rely on. The key part keeps the list of held keys,
 * which filters out repeats and is emptied when the window loses the focus.
 */
#include "framework/input/input_manager.h"

#include "engine/application/application.h"
#include "engine/platform/input.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/tools/utils.h"

#include <algorithm>

namespace framework {

void InputManager::Created() {
    GameFrameEntry::Instance().disposableActions.Add(Bind<&InputManager::Shutdown>(this));
    Application::Instance().focusChanged.Add(Bind<&InputManager::ReleaseKeys>(this));
}

void InputManager::Shutdown() {
    for (auto* handlers : {&onTouchBegin, &onTouchMove, &onTouchHold, &onTouchEnd, &onClick}) handlers->Clear();
    onScale.Clear();
    onKeyDown.Clear();
    onKeyUp.Clear();
    onKeyHold.Clear();
}

void InputManager::Step(float) {
    StepTouch();
    if (const float notches = Input::Instance().wheel.y; notches != 0) onScale(notches);
    StepKeys();
}

void InputManager::StepTouch() {
    if (Input::Instance().touches.empty()) return;
    // Only the first touch is followed; further fingers are ignored.
    const Touch touch = Input::Instance().touches[0];
    pointer = touch.position;
    switch (touch.phase) {
        case TouchPhase::Began:
            touchStartPos = pointer;
            // Set before the listeners run, so that they can already ask HasPressedWidget.
            hasPressedWidget = Utils::IsClickOnUI();
            onTouchBegin(pointer.x, pointer.y);
            break;
        case TouchPhase::Moved: onTouchMove(pointer.x, pointer.y); break;
        case TouchPhase::Stationary: onTouchHold(pointer.x, pointer.y); break;
        case TouchPhase::Ended:
            // Compares only start and end, not the way between. From (100, 100) to (130, 140) the
            // distance is 50, which is not below MoveStep, so there is no click.
            if (distance(touchStartPos, pointer) < MoveStep) onClick(pointer.x, pointer.y);
            [[fallthrough]];
        case TouchPhase::Cancelled: onTouchEnd(pointer.x, pointer.y); break;
    }
}

void InputManager::StepKeys() {
    // Loops over a copy, so a listener that causes the event list to change can't invalidate the
    // loop.
    for (const KeyEvent& event : std::vector(Input::Instance().keys)) {
        const bool isHeld = std::ranges::find(keysDown, event.key) != keysDown.end();
        if (event.isDown && !isHeld) {
            keysDown.push_back(event.key);
            onKeyDown(event.key);
        } else if (!event.isDown) {
            onKeyUp(event.key);
            std::erase(keysDown, event.key);
        }
        if (!keysDown.empty()) onKeyHold(keysDown);
    }
}

/// Reports held keys as released when the window loses the focus: their real release goes to another window.
void InputManager::ReleaseKeys(bool isFocused) {
    if (isFocused) return;
    // Empties keysDown before the first listener is called, so a listener that looks at the input
    // again finds no key held.
    for (const int key : std::exchange(keysDown, {})) onKeyUp(key);
}

}  // namespace framework

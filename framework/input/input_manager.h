#pragma once
#include "engine/core/handlers.h"
#include "framework/updates/kept_component.h"

#include <vector>

namespace framework {

/// Tells scenes what the player does with pointer, wheel and keys:
///
///     InputManager::Instance().onClick.Add(Bind<&Closet::Pick>(this));
///
/// Points are pixels from the lower left. Whether a widget lies there is for the listener to ask: Utils::IsClickOnUI at
/// the beginning, HasPressedWidget afterwards.
class InputManager : public Component, public KeptComponent<InputManager> {
public:
    static constexpr std::string_view ObjectName = "InputManager";
    static constexpr float MoveStep = 50;  ///< pixels; a pointer that went further has not clicked

    Handlers<float, float> onTouchBegin, onTouchMove, onTouchHold, onTouchEnd;
    /// Before the end of the touch.
    Handlers<float, float> onClick;
    /// Notches of the wheel.
    Handlers<float> onScale;

    // By SDL key code. Keys that are repeated by the keyboard go down once.
    Handlers<int> onKeyDown, onKeyUp;
    /// With every event of a key, as long as one is held.
    Handlers<const std::vector<int>&> onKeyHold;

    /// The touch began on a widget. By now that may be gone, with the window that it has closed.
    bool HasPressedWidget() const { return hasPressedWidget; }

    float MouseX() const { return pointer.x; }
    float MouseY() const { return pointer.y; }

    /// Nobody listens any more.
    void Shutdown();

private:
    void Created() override;
    void Step(float seconds) override;
    void StepTouch();
    void StepKeys();
    void ReleaseKeys(bool isFocused);

    Vec2 pointer{0}, touchStartPos{0};
    bool hasPressedWidget = false;
    std::vector<int> keysDown;
};

}  // namespace framework

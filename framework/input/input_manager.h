#pragma once
#include "engine/core/handlers.h"
#include "framework/updates/singleton_component.h"

#include <vector>

namespace framework {

/// Reports pointer, wheel and key input to scenes:
///
///     InputManager::Instance().onClick.Add(Bind<&Closet::Pick>(this));
///
/// Positions are pixels from the lower left. Touches on widgets are reported too, so listeners must check for them:
/// with Utils::IsClickOnUI when a touch begins, and with HasPressedWidget afterwards.
class InputManager : public Component, public SingletonComponent<InputManager> {
public:
    static constexpr std::string_view ObjectName = "InputManager";
    static constexpr float MoveStep = 50;  ///< pixels; a touch that ends further from its start isn't a click

    Handlers<float, float> onTouchBegin, onTouchMove, onTouchHold, onTouchEnd;
    /// Called with the position when a touch ends within MoveStep of its start, just before onTouchEnd.
    Handlers<float, float> onClick;
    /// Called when the mouse wheel is turned, with the number of notches.
    Handlers<float> onScale;

    // Called with the SDL key code. Keyboard repeats of a held key are ignored.
    Handlers<int> onKeyDown, onKeyUp;
    /// Called with the codes of all held keys, on every key event while a key is held.
    Handlers<const std::vector<int>&> onKeyHold;

    /// Returns true if the touch began on a widget. The widget may be gone since, for example because it has closed its
    /// window.
    bool HasPressedWidget() const { return hasPressedWidget; }

    float MouseX() const { return pointer.x; }
    float MouseY() const { return pointer.y; }

    /// Removes all listeners. Called when the player leaves a game.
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

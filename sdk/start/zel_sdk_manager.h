#pragma once
#include "engine/core/handlers.h"
#include "framework/updates/singleton_component.h"
#include "sdk/bridge/payload.h"

#include <string>

namespace sdk {

/// Starts the SDK, forwards the back key, and detects the hidden gesture that opens the test mode.
class ZelSDKManager : public Component, public SingletonComponent<ZelSDKManager> {
public:
    static constexpr std::string_view ObjectName = "ZelSDKManager";

    /// Starts the SDK. Called before the framework starts, and again for each game, to reset what the previous game has
    /// set.
    static void InitSDK();

    /// If true, the back key doesn't open the exit dialog.
    bool IsIgnoreBackKey = false;

    /// Called when the platform's own back button is pressed, with the code that the platform sends.
    Handlers<const std::string&> BackPressed;
    /// Sets the handler that starts a game by name when the platform asks for it. It replaces the previous one.
    void AdddStartGameAction(Delegate<void(const std::string&)> handler) { startGame = std::move(handler); }

private:
    void Created() override;
    void Step(float seconds) override;

    void OnBackKey();
    void OnPlatformBack(const Payload& data);
    void OnStartGame(const Payload& data);
    void OnScreenSizeChanged(const Payload& data);
    void OnResignActive();
    Task<> OpenTestMode();

    bool isStarted = false;
    Delegate<void(const std::string&)> startGame;

    // Taps at the lower or upper edge, all within one second of the first.
    int edgeTaps = 0;
    double firstTapTime = 0;
};

}  // namespace sdk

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

    /// Starts the SDK before the framework starts. Later calls, one for each game, only reset the settings of games.
    static void InitSDK();

    /// If true, the back key doesn't ask whether to leave.
    bool IsIgnoreBackKey = false;

    /// Called with the code of the platform's own back button when it is pressed.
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

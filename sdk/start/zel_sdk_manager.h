#pragma once
#include "engine/core/handlers.h"
#include "framework/updates/kept_component.h"
#include "sdk/bridge/payload.h"

#include <string>

namespace sdk {

/// Starts the bridge to the platform, hands the back key on, and knows the hidden gesture that opens the test mode.
class ZelSDKManager : public Component, public KeptComponent<ZelSDKManager> {
public:
    static constexpr std::string_view ObjectName = "ZelSDKManager";

    /// Once, before the framework starts. A later call, with every further game, sets back what belongs to a game.
    static void InitSDK();

    /// The back key doesn't ask whether to leave.
    bool IsIgnoreBackKey = false;

    /// The platform's own back button: its code.
    Handlers<const std::string&> BackPressed;
    /// The platform wants a game to start: its name. There is one handler.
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

    // Taps at the edges, all within one second from the first.
    int edgeTaps = 0;
    double firstTapTime = 0;
};

}  // namespace sdk

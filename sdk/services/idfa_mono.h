#pragma once
#include "engine/core/session.h"
#include "engine/ui/button.h"
#include "sdk/sdk.h"

namespace sdk {

enum class IDFAEnterState { NoIDFA, NoOpenIDFA, NoReceiveAward, ReceiveAward };

/// A reward for the player who allows ads to know his device. Whether he does is the system's answer.
class IDFAHelper {
public:
    static IDFAEnterState State();
    /// Whether the entrance to the panel is shown, as the online parameter "IDFA_Game_" and the game's name says.
    static bool IsEntranceOpen();
    static void ClickIDFAEnterBtn();
    static void Ask();
    static void MarkRewarded();
};

/// The panel for it. It needs somebody who grants the reward, and stays hidden without.
class IDFAMono : public Component {
public:
    Ref<Button> btnOpenIDFA, btnReceiveAward;
    Ref<Object> objReceiveTips;
    Delegate<void()> ReceiveAwardCallBack;

private:
    void Started() override;
    void Grant();
    void Refresh();
    /// The system's question is answered beside the game. Who has answered here gets his reward without another press.
    Task<> WatchState(IDFAEnterState first);
};
DESCRIBE(IDFAMono, btnOpenIDFA, btnReceiveAward, objReceiveTips)

}  // namespace sdk

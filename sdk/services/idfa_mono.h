#pragma once
#include "engine/core/session.h"
#include "engine/ui/button.h"
#include "sdk/sdk.h"

namespace sdk {

enum class IDFAEnterState { NoIDFA, NoOpenIDFA, NoReceiveAward, ReceiveAward };

/// Keeps track of the reward that players get for allowing ads to identify their device.
class IDFAHelper {
public:
    static IDFAEnterState State();
    /// Whether to show the button that opens the panel. Requires the online parameter "IDFA_Game_<name of the game>".
    static bool IsEntranceOpen();
    static void ClickIDFAEnterBtn();
    static void Ask();
    static void MarkRewarded();
};

/// The panel that offers players a reward for allowing ads to identify their device. It stays hidden if
/// ReceiveAwardCallBack isn't set.
class IDFAMono : public Component {
public:
    Ref<Button> btnOpenIDFA, btnReceiveAward;
    Ref<Object> objReceiveTips;
    Delegate<void()> ReceiveAwardCallBack;

private:
    void Started() override;
    void Grant();
    void Refresh();
    /// Polls for the answer to the system's question, which is shown outside the game. A player who allows tracking
    /// while the panel is open gets the reward without pressing another button.
    Task<> WatchState(IDFAEnterState first);
};
DESCRIBE(IDFAMono, btnOpenIDFA, btnReceiveAward, objReceiveTips)

}  // namespace sdk

#pragma once
#include "engine/core/delegate.h"
#include "engine/scene/component.h"
#include "framework/framework.h"

namespace framework {

/// The message shown when a game can't start, with buttons to retry or quit. It works without the framework's modules,
/// which aren't running yet. The error itself is in the log.
class StartFailure : public Component {
public:
    static void Show(Delegate<void()> retry);
    /// Informs the player through the desktop and ends the application. Used if not even this message can be shown.
    static void GiveUp();

private:
    void Retry();
    Delegate<void()> retry;
};

}  // namespace framework

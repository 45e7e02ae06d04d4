#pragma once
#include "engine/core/delegate.h"
#include "engine/scene/component.h"
#include "framework/framework.h"

namespace framework {

/// The message of a start that got stuck: try again, or quit. It needs nothing of the framework, which isn't there yet;
/// what went wrong stands in the log.
class StartFailure : public Component {
public:
    static void Show(Delegate<void()> retry);
    /// Not even a message can be drawn: the desktop tells the player, and the application ends.
    static void GiveUp();

private:
    void Retry();
    Delegate<void()> retry;
};

}  // namespace framework

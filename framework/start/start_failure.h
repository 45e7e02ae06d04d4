#pragma once
#include "engine/core/delegate.h"
#include "engine/scene/component.h"
#include "framework/framework.h"

#include <string>

namespace framework {

/// The message of a start that got stuck: try again, or end. It needs nothing of the framework, which isn't there yet.
class StartFailure : public Component {
public:
    static void Show(const std::string& reason, Delegate<void()> retry);

private:
    void Retry();
    Delegate<void()> retry;
};

}  // namespace framework

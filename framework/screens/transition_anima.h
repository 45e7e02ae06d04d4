#pragma once
#include "engine/core/session.h"
#include "framework/framework.h"

#include <functional>

namespace framework {

/// The cover between two scenes.
class TransitionAnima : public Single<TransitionAnima> {
public:
    /// Covers the screen and then calls; at once when it is covered already.
    void Hide(std::function<void()> onCovered) { onCovered(); }
};

}  // namespace framework

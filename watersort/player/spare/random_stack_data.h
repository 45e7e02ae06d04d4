#pragma once
#include "framework/tools/random_helper.h"
#include "watersort/player/spare/queue_stack.h"

namespace watersort {

/// A pile that takes part in draws by weight: the more of its items are like the uppermost one, the likelier.
struct RandomStackData : RandomObject {
    QueueStack<int> Value;

    /// After items have come or gone. An empty pile weighs nothing.
    void UpdateW() {
        Weight = 0;
        for (int i = 0; i < Value.Count(); ++i) Weight += Value[i] == Value[0];
    }
};

}  // namespace watersort

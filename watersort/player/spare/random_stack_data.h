#pragma once
#include "framework/tools/random_helper.h"
#include "watersort/player/spare/queue_stack.h"

namespace watersort {

/// A stack that can be chosen randomly by weight. The weight is the number of its items that equal the top one.
struct RandomStackData : RandomObject {
    QueueStack<int> Value;

    /// Updates the weight. Call this after items were added or removed.
    void UpdateW() {
        Weight = 0;
        for (int i = 0; i < Value.Count(); ++i) Weight += Value[i] == Value[0];
    }
};

}  // namespace watersort

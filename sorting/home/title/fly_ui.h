#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Shows coins that fly to the counter.
class FlyUI : public BaseUI {
public:
    FlyUI() : BaseUI(EUINode::UITip) {}

    /// Lets coins fly from one object to another, and calls `onArrived` when they arrive. Several flights can run at
    /// the same time.
    void FlyCoins(const Object& from, Object& to, Delegate<void()> onArrived);

private:
    Task<> Fly(Ref<Object> coins, Ref<Object> to, Delegate<void()> onArrived);
};

}  // namespace sorting

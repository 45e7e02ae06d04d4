#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Coins on their way to the counter.
class FlyUI : public BaseUI {
public:
    FlyUI() : BaseUI(EUINode::UITip) {}

    /// Tells when they have arrived. Any number of flights may be under way.
    void FlyCoins(const Object& from, Object& to, Delegate<void()> onArrived);

private:
    Task<> Fly(Ref<Object> coins, Ref<Object> to, Delegate<void()> onArrived);
};

}  // namespace sorting

#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

#include <optional>

namespace sorting {

/// Coins on their way to the counter.
class FlyUI : public BaseUI {
public:
    FlyUI() : BaseUI(EUINode::UITip) {}

    /// Tells when they have arrived. A second flight waits for nobody: it takes the place of the first.
    void FlyCoins(const Object& from, Object& to, Delegate<void()> onArrived);

private:
    std::optional<FlyCoinAnima> flight;
};

}  // namespace sorting

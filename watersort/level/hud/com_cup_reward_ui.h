#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

#include <optional>

namespace watersort {

/// Coins for completed tubes, in the middle of a level, which stands still meanwhile. They fly to the corner in which
/// the player's things are.
class TubeGiftUI : public BaseUI {
protected:
    TubeGiftUI() : BaseUI(EUINode::UITip) {}

    void OnCreate() override;
    void ShowTubes() const;

    void ShowCoins(int coins) const;
    void FlyCoins();
    virtual void OnCoinsFlown() { CloseSelf(); }

    bool isPressed = false;

private:
    std::optional<FlyCoinAnima> flight;
};

/// On the path a gift is announced, and paid. An ad may come before it is seen.
class NComCupRewardUI : public TubeGiftUI {
    void OnCreate() override;
    void OpenLater() override;
    Task<> GoOn();
    bool isAdOpen = false, isAdOver = false;
};

/// And here it is.
class ComCupRewardGetUI : public TubeGiftUI {
    void OnCreate() override;
    void OpenLater() override;
};

/// In an endless run both are one. The ad comes afterwards.
class ComCupRewardUI : public TubeGiftUI {
    void OnCreate() override;
    void OpenLater() override;
    void OnCoinsFlown() override;
};

}  // namespace watersort

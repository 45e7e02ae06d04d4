#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

#include <optional>

namespace watersort {

/// Base class of screens that give coins for completed tubes during a level, which is paused meanwhile. The coins fly
/// to the settings button.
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

/// Announces and pays the gift on the level path. After an ad, if there is one, ComCupRewardGetUI shows the coins.
class NComCupRewardUI : public TubeGiftUI {
    void OnCreate() override;
    void OpenLater() override;
    Task<> GoOn();
    bool isAdOpen = false, isAdOver = false;
};

/// Shows the coins that NComCupRewardUI has paid.
class ComCupRewardGetUI : public TubeGiftUI {
    void OnCreate() override;
    void OpenLater() override;
};

/// Announces, pays and shows the gift in an endless run. An ad may follow.
class ComCupRewardUI : public TubeGiftUI {
    void OnCreate() override;
    void OpenLater() override;
    void OnCoinsFlown() override;
};

}  // namespace watersort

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

/// Used in levels of the path: announces and pays the coins, may show an ad, and then opens ComCupRewardGetUI.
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

/// Used in endless levels: announces, pays and shows the coins on one screen. An ad may follow.
class ComCupRewardUI : public TubeGiftUI {
    void OnCreate() override;
    void OpenLater() override;
    void OnCoinsFlown() override;
};

}  // namespace watersort

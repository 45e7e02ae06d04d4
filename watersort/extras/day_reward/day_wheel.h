#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/extras/day_reward/day_reward_data.h"
#include "watersort/extras/day_reward/wheel_config.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// Each day there is a new wheel with rewards: one free spin, and some more for videos.
class WheelEvDayRewardControl : public SingleClass<WheelEvDayRewardControl> {
public:
    WheelEvDayRewardControl();

    /// Returns the rewards on the petals, in their order.
    std::vector<WheelEvAwardConfig> Petals() const;
    bool IsCanFreeGet() const { return Data().isCanFreeGet > 0; }
    int CanVideoGetCount() const { return Data().canVideoGetCount; }

    /// Uses a spin, if one is left. The player gets the reward before the wheel turns.
    void Spin(bool isForVideo);
    void OnVideo(bool isWatched);
    /// Called with the petal to which the wheel must turn.
    Delegate<void(int)> onSpun;
    /// Shows the player the reward. Called when the wheel has stopped.
    void ShowWon() const;

    /// Returns the seconds for which home still shows the button of the wheel. They begin with the free spin.
    int CurTimeCount();

private:
    static WheelEvDayRewardData& Data();
    void OfferNewWheel();
    static std::vector<int> DrawPetals();

    int wonPetal = -1;
    EvDayRewardData greeted;  ///< the day on which the wheel was last offered
};

/// The button at home that leads back to the wheel, for some time after the free spin.
class WheelEntry : public HomeEntry {
public:
    WheelEntry() : HomeEntry({.button = "btnWheelR", .words = "texWheelRT"}) {}

    bool IsShown() override { return WheelEvDayRewardControl::Instance().CurTimeCount() > 0; }
    std::string Words() override;
    void OnPressed() override;
};

}  // namespace watersort

#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/extras/day_reward/day_reward_data.h"
#include "watersort/extras/day_reward/wheel_config.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

/// The daily wheel of rewards. Each day there is a new one, with one free spin and some more for videos.
class WheelEvDayRewardControl : public SingleClass<WheelEvDayRewardControl> {
public:
    WheelEvDayRewardControl();

    /// Returns the rewards on the wheel's petals, in their order around the wheel.
    std::vector<WheelEvAwardConfig> Petals() const;
    bool IsCanFreeGet() const { return Data().isCanFreeGet > 0; }
    int CanVideoGetCount() const { return Data().canVideoGetCount; }

    /// Uses up a spin, gives the player a random reward of the wheel and then calls onSpun. Does nothing if no spin is
    /// left.
    void Spin(bool isForVideo);
    void OnVideo(bool isWatched);
    /// Called when a spin begins, with the index of the petal at which the wheel must stop.
    Delegate<void(int)> onSpun;
    /// Shows the reward of the last spin in a pop-up. Called when the wheel has stopped.
    void ShowWon() const;

    /// Returns the seconds for which the home screen still shows the wheel's button. They begin with the free spin.
    int CurTimeCount();

private:
    static WheelEvDayRewardData& Data();
    void OfferNewWheel();
    static std::vector<int> DrawPetals();

    int wonPetal = -1;
    EvDayRewardData greeted;  ///< the day on which the wheel was last offered
};

/// The button on the home screen that opens the daily wheel again, visible for some time after the free spin.
class WheelEntry : public HomeEntry {
public:
    WheelEntry() : HomeEntry({.button = "btnWheelR", .words = "texWheelRT"}) {}

    bool IsShown() override { return WheelEvDayRewardControl::Instance().CurTimeCount() > 0; }
    std::string Words() override;
    void OnPressed() override;
};

}  // namespace watersort

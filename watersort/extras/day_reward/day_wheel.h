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

    /// What lies on it, in turn.
    std::vector<WheelEvAwardConfig> Petals() const;
    bool IsCanFreeGet() const { return Data().isCanFreeGet > 0; }
    int CanVideoGetCount() const { return Data().canVideoGetCount; }

    /// Uses a spin, if there is one: what it wins is the player's before the wheel turns.
    void Spin(bool isForVideo);
    void OnVideo(bool isWatched);
    /// The wheel has to turn to that petal.
    Delegate<void(int)> onSpun;
    /// The wheel stands: the player sees what he has got.
    void ShowWon() const;

    /// Seconds for which home leads to it after a free spin.
    int CurTimeCount();

private:
    static WheelEvDayRewardData& Data();
    void OfferNewWheel();
    static std::vector<int> DrawPetals();

    int wonPetal = -1;
    EvDayRewardData greeted;  ///< the day on which it has come up by itself
};

/// Leads back to the wheel for a while.
class WheelEntry : public HomeEntry {
public:
    WheelEntry() : HomeEntry({.button = "btnWheelR", .words = "texWheelRT"}) {}

    bool IsShown() override { return WheelEvDayRewardControl::Instance().CurTimeCount() > 0; }
    std::string Words() override;
    void OnPressed() override;
};

}  // namespace watersort

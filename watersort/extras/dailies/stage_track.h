#pragma once
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// Progress that fills a bar, with a box at some stages. Implemented by the modes that use a DayBar.
class StageTrack {
public:
    virtual ~StageTrack() = default;

    virtual std::vector<int> Stages() const = 0;
    /// Positions on the bar, from 0 to 1.
    virtual float PlaceOf(int stage) const = 0;
    virtual float Filled() const = 0;
    virtual bool IsReached(int stage) const = 0;
    /// Whether the box of a stage is earned but not opened yet.
    virtual bool IsWaiting(int stage) const = 0;
    /// Returns the contents of the box, also before it is earned.
    virtual std::vector<ComRewardData> RewardsOf(int stage) const = 0;
    /// Gives the player the contents, once.
    virtual void OpenBox(int stage) = 0;
};

}  // namespace watersort

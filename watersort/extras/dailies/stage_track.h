#pragma once
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// Interface of game modes whose progress is shown on a DayBar, with a reward box at some stages.
class StageTrack {
public:
    virtual ~StageTrack() = default;

    virtual std::vector<int> Stages() const = 0;
    /// Returns the position of a stage on the progress bar, from 0 to 1. Filled() returns how far the bar is filled.
    virtual float PlaceOf(int stage) const = 0;
    virtual float Filled() const = 0;
    virtual bool IsReached(int stage) const = 0;
    /// Whether the box of a stage is earned but not opened yet.
    virtual bool IsWaiting(int stage) const = 0;
    /// Returns the contents of a stage's box, even if it isn't earned yet.
    virtual std::vector<ComRewardData> RewardsOf(int stage) const = 0;
    /// Opens the box of a stage and gives the player its contents. Does nothing if it isn't earned or already open.
    virtual void OpenBox(int stage) = 0;
};

}  // namespace watersort

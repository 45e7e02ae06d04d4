#pragma once
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// What fills a bar bit by bit, with boxes at some stages.
class StageTrack {
public:
    virtual ~StageTrack() = default;

    virtual std::vector<int> Stages() const = 0;
    /// Of the bar, from 0 to 1.
    virtual float PlaceOf(int stage) const = 0;
    virtual float Filled() const = 0;
    virtual bool IsReached(int stage) const = 0;
    /// Its box was earned, and nobody has opened it yet.
    virtual bool IsWaiting(int stage) const = 0;
    /// What is in it, or will be.
    virtual std::vector<ComRewardData> RewardsOf(int stage) const = 0;
    /// Hands that out, once.
    virtual void OpenBox(int stage) = 0;
};

}  // namespace watersort

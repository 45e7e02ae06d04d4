#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/extras/day_reward/day_reward_data.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// Each day the player turns over one of nine cards, and another one for a video.
class EvDayRewardCtrl : public SingleClass<EvDayRewardCtrl> {
public:
    EvDayRewardCtrl();

    /// Starts a new game of cards. Called when the screen opens.
    void Begin();
    /// Returns how many cards can be turned over now.
    int Picks() const { return picks; }
    /// Draws the reward of the next card and gives it to the player. Only allowed if Picks() isn't 0.
    ComRewardData Pick();
    /// Draws rewards without giving them to the player, for the cards that weren't picked.
    static std::vector<ComRewardData> Draw(bool isForVideo, int count);

    /// Allows one more card for a watched video, once.
    void OnVideo(bool isWatched);
    Delegate<void()> onMorePicks;

private:
    void Offer();
    static EvDayRewardData& Data();

    int picks = 0;
    bool isVideoOffered = false, wasFree = false;
};

}  // namespace watersort

#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/extras/day_reward/day_reward_data.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// The daily card game: each day the player turns over one of nine cards to get a reward, and another one for a video.
class EvDayRewardCtrl : public SingleClass<EvDayRewardCtrl> {
public:
    EvDayRewardCtrl();

    /// Allows the player to turn over a card, if today's reward isn't taken yet. Called when the screen with the cards
    /// opens.
    void Begin();
    /// Returns how many cards can be turned over now.
    int Picks() const { return picks; }
    /// Draws the reward of the next card and gives it to the player. Only allowed if Picks() isn't 0.
    ComRewardData Pick();
    /// Returns random rewards without giving them to the player, such as for the cards that weren't picked.
    static std::vector<ComRewardData> Draw(bool isForVideo, int count);

    /// Called when the video for another card has ended. If it was watched, allows the player one more card, but only
    /// once.
    void OnVideo(bool isWatched);
    Delegate<void()> onMorePicks;

private:
    void Offer();
    static EvDayRewardData& Data();

    int picks = 0;
    bool isVideoOffered = false, wasFree = false;
};

}  // namespace watersort

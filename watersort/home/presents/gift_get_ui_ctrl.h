#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/player/events/activity_level_ctrl.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// Draws and pays the rewards of a present. They are paid only once, whatever happens on the screen.
class GiftGetUICtrl : public SingleClass<GiftGetUICtrl> {
public:
    /// Chooses random rewards for a new present, without paying them yet.
    void Prepare(GiftGetType newType);
    const std::vector<ComRewardData>& Rewards() const { return rewards; }
    /// Pays the rewards. Does nothing if the present has already been opened.
    void Open();

    /// Whether the player can open the present a second time for a video. Treasure boxes don't offer this.
    bool IsAgainOffered() const { return isAgainOffered; }
    /// Called when the video for opening the present again has ended, even if the screen is already closed. Pays new
    /// rewards if the player has watched it.
    void OnAgainVideo(bool isWatched);
    /// Called when a present was opened again and its new rewards were paid.
    Delegate<void()> onOpenedAgain;

private:
    ActivityLevelCtrl* Giver() const;
    void Draw(bool isForVideo);
    void Pay() const;

    GiftGetType type = GiftGetType::GiftLevel;
    std::vector<ComRewardData> rewards;
    bool isAgainOffered = false;
};

}  // namespace watersort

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
    /// Draws the rewards of a new present.
    void Prepare(GiftGetType newType);
    const std::vector<ComRewardData>& Rewards() const { return rewards; }
    /// Pays the rewards. Does nothing if the present has already been opened.
    void Open();

    /// Whether the present can be opened again for a video, which only gifts of a level can.
    bool IsAgainOffered() const { return isAgainOffered; }
    /// Called when that video has ended, also if the screen is already closed.
    void OnAgainVideo(bool isWatched);
    /// Called when the video was watched and other rewards were drawn and paid.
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

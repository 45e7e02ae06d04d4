#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/player/events/activity_level_ctrl.h"
#include "watersort/player/rewards/com_reward_data.h"

#include <vector>

namespace watersort {

/// Draws and pays what lies in a present. Each is paid once, whatever happens on the screen.
class GiftGetUICtrl : public SingleClass<GiftGetUICtrl> {
public:
    /// Draws what is in it.
    void Prepare(GiftGetType newType);
    const std::vector<ComRewardData>& Rewards() const { return rewards; }
    /// All of it is the player's. Nothing happens when it was opened already.
    void Open();

    /// The gift of a level may be opened once more, for a video.
    bool IsAgainOffered() const { return isAgainOffered; }
    /// Also when the screen is gone by then.
    void OnAgainVideo(bool isWatched);
    /// It was watched, and there are other rewards.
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

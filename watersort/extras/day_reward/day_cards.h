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

    /// The table is laid.
    void Begin();
    /// Cards that may be turned over now.
    int Picks() const { return picks; }
    /// Pays what lies under the next card. Only when there is a pick.
    ComRewardData Pick();
    /// What lies under the others.
    static std::vector<ComRewardData> Draw(bool isForVideo, int count);

    /// Brings one more pick, once.
    void OnVideo(bool isWatched);
    Delegate<void()> onMorePicks;

private:
    void Offer();
    static EvDayRewardData& Data();

    int picks = 0;
    bool isVideoOffered = false, wasFree = false;
};

}  // namespace watersort

#pragma once
#include "parking/base/screens/feed_ad.h"
#include "parking/base/screens/pop_up.h"

namespace parking {

/// The result after a car has hit a walker: the player tries again, or skips the level for a video.
class GameLevelFailUI : public PopUp {
    void OnCreate() override;
    void CloseBefore() override { feedAd.Remove(); }
    void TryAgain();

    FeedAd feedAd;
    bool isLeaving = false;
};

}  // namespace parking

#pragma once
#include "parking/base/screens/feed_ad.h"
#include "parking/base/screens/pop_up.h"

namespace parking {

/// The result of a won challenge. Opened with the gold that it paid.
class GameChallengeSuccessUI : public PopUp {
    void OnCreate() override;
    void CloseBefore() override;
    void Next();

    int petals = 0;
};

/// The result of a lost challenge, with a video for another chance. Opened with the reason.
class GameChallengeFailUI : public PopUp {
    void OnCreate() override;
    void CloseBefore() override { feedAd.Remove(); }
    void Leave();

    FeedAd feedAd;
    bool isLeaving = false;
};

}  // namespace parking

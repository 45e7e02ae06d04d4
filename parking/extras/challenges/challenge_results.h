#pragma once
#include "parking/base/screens/feed_ad.h"
#include "parking/base/screens/pop_up.h"

namespace parking {

/// A challenge is won. It is opened with the gold that it paid.
class GameChallengeSuccessUI : public PopUp {
    void OnCreate() override;
    void CloseBefore() override;
    void Next();

    int petals = 0;
};

/// A challenge is lost: one video helps, with what was missing. It is opened with the reason.
class GameChallengeFailUI : public PopUp {
    void OnCreate() override;
    void CloseBefore() override { feedAd.Remove(); }
    void Leave();

    FeedAd feedAd;
    bool isLeaving = false;
};

}  // namespace parking

#pragma once
#include "parking/base/screens/feed_ad.h"
#include "parking/base/screens/pop_up.h"

namespace parking {

/// The screen after a won challenge. Its argument is the gold that the player has got for it.
class GameChallengeSuccessUI : public PopUp {
    void OnCreate() override;
    void CloseBefore() override;
    void Next();

    int petals = 0;
};

/// The screen after a lost challenge, which offers another chance for a video. Its argument is the ChallengeFailReason.
class GameChallengeFailUI : public PopUp {
    void OnCreate() override;
    void CloseBefore() override { feedAd.Remove(); }
    void Leave();

    FeedAd feedAd;
    bool isLeaving = false;
};

}  // namespace parking

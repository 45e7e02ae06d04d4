#pragma once
#include "parking/base/screens/holds.h"
#include "parking/base/screens/pop_up.h"
#include "parking/level/play/next_level.h"

namespace parking {

/// Courtyards are lent for some levels: a rule on the player's record.
class TryOuts {
public:
    /// Between two levels. True when something is offered or has to be given back.
    static bool Offer(NextLevel::From from, int skin);

    static void Begin(int skin);
    static void Keep();
    static void GiveBack();

private:
    static int NextOnOffer();
};

/// Try it for some levels? Opened with the skin and the way that goes on afterwards.
class TryOutUI : public FullScreenPopUp {
    void OnCreate() override;
    void Try();
    void GoOn();

    YardPause pause;
};

/// The time is over: keep it for a video, or give it back.
class TryOutOverUI : public FullScreenPopUp {
    void OnCreate() override;
    void OnVideo(bool isWatched);
    void GiveBack() { OnVideo(false); }

    YardPause pause;
    bool isLeaving = false;
};

}  // namespace parking

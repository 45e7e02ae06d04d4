#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/base/screens/yard_pause.h"
#include "parking/parking.h"

namespace parking {

/// Try it for some levels? Opened with the skin and the way that goes on afterwards.
class TryOutUI : public FullScreenPopUp {
public:
    TryOutUI() { WhileOpen<YardPause>(); }

private:
    void OnCreate() override;
    void Try();
    void GoOn();
};

/// The time is over: keep it for a video, or give it back.
class TryOutOverUI : public FullScreenPopUp {
public:
    TryOutOverUI() { WhileOpen<YardPause>(); }

private:
    void OnCreate() override;
    void OnVideo(bool isWatched);
    void GiveBack();
    void Leave();

    bool isLeaving = false;
};

}  // namespace parking

#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/base/screens/yard_pause.h"
#include "parking/parking.h"

namespace parking {

/// Offers to lend a courtyard for some levels. Opened with the skin and the reason for leaving the last level.
class TryOutUI : public FullScreenPopUp {
public:
    TryOutUI() { WhileOpen<YardPause>(); }

private:
    void OnCreate() override;
    void Try();
    void GoOn();
};

/// The end of a loan: the player keeps the courtyard for a video, or gives it back.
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

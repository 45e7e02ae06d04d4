#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/base/screens/yard_pause.h"
#include "parking/parking.h"

namespace parking {

/// Offers to lend the player a courtyard skin for some levels. Its arguments are the skin and the NextLevel::From of
/// the last level.
class TryOutUI : public FullScreenPopUp {
public:
    TryOutUI() { WhileOpen<YardPause>(); }

private:
    void OnCreate() override;
    void Try();
    void GoOn();
};

/// Opens when a lent courtyard skin has to be returned. The player can keep it for a video.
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

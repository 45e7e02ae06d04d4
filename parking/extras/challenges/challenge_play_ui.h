#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

namespace parking {

/// The screen over a challenge, with the swipes and seconds that are left.
class GameChallengePlayUI : public BaseUI {
public:
    void Refresh() override;

private:
    void OnCreate() override;
    void OnChange(const Args*) { ShowLimits(); }
    void ShowLimits();
    void Cancel();
};

}  // namespace parking

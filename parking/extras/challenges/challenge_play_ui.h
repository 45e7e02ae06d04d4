#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

namespace parking {

/// What is left of a challenge, over its yard.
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

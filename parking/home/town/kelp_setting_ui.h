#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

namespace parking {

/// Sound, vibration and what the law asks for, over the village.
class KELPSettingUI : public BaseUI {
private:
    void OnCreate() override;
    void ToggleSound();
    void ToggleVibration();
    void Show();
};

}  // namespace parking

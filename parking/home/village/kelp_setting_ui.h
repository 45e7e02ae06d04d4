#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/parking.h"

namespace parking {

/// Sound, vibration and what the law asks for, over the village.
class KELPSettingUI : public PopUp {
private:
    void OnCreate() override;
    void ToggleSound();
    void ToggleVibration();
    void Show();
};

}  // namespace parking

#pragma once
#include "parking/base/screens/pop_up.h"
#include "parking/parking.h"

namespace parking {

/// The settings over the village: sound, vibration and the legal pages.
class KELPSettingUI : public PopUp {
private:
    void OnCreate() override;
    void ToggleSound();
    void ToggleVibration();
    void Show();
};

}  // namespace parking

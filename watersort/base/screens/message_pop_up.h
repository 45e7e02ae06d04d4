#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"

#include <string_view>

namespace watersort {

/// Base class for pop-ups with a message, shown together with the ad banner. The player closes them with the cross or
/// the large button, and also with a tap beside the panel if the template names the dark background "imgMask".
class MessagePopUp : public UtilityPopUIBase {
protected:
    explicit MessagePopUp(std::string_view largeButton) : largeButton(largeButton) {}

    void OnCreate() override;
    void AfterOpenAnim() override;

    virtual void OnLargeButton() { Leave(); }
    virtual void Leave();

private:
    void InitializeComponent() override { obj = Get("obj"); }

    std::string_view largeButton;
};

}  // namespace watersort

#pragma once
#include "watersort/base/screens/utility_pop_ui_base.h"

#include <string_view>

namespace watersort {

/// Tells the player something, above the banner. Its cross and its large button close it, and so does a tap beside it
/// where the template names the darkness "imgMask".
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

#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/text.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

#include <string>
#include <string_view>

namespace watersort {

/// Base class of the results of modes beside the path. It shows the coins, offers them again for a video, and has one
/// button to go on. Derived classes define the reward.
class RunEndUI : public UtilityPopUIBase {
protected:
    /// Names of the buttons in the template.
    struct Buttons {
        std::string_view next, close;
    };
    explicit RunEndUI(const Buttons& buttons) : buttons(buttons) {}

    /// Pays the reward through GameSettleUICtrl. Called once, before anything is shown.
    virtual void Book() = 0;
    /// Factor on the coins for a video. It includes those already paid.
    virtual int Ratio() const { return 2; }
    /// Returns the text of the result. Empty: the text of the template remains.
    virtual std::string Tip() const { return ""; }
    virtual void Leave();

    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

private:
    /// Whether the template has an element. Some have no jar, or no sum on the offer.
    bool Has(std::string_view name) const;
    void ShowReward();
    void OnNextClick();
    void OnVideoOver(bool isPaid);
    void LeaveOnce(const Ref<Object>& coinSource);

    const Buttons buttons;
    Ref<UIVideoBtn> btnRatioCoinAD;
    bool isLeaving = false;
};

}  // namespace watersort

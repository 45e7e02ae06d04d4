#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/text.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

#include <string>
#include <string_view>

namespace watersort {

/// Base class of the result screens of modes beside the path. It shows the coins, offers to multiply them for a video,
/// and has a button to go on. Derived classes define the reward.
class RunEndUI : public UtilityPopUIBase {
protected:
    /// Names of the buttons in the template.
    struct Buttons {
        std::string_view next, close;
    };
    explicit RunEndUI(const Buttons& buttons) : buttons(buttons) {}

    /// Pays the reward through GameSettleUICtrl. Called once, before anything is shown.
    virtual void Book() = 0;
    /// Returns by how much a video multiplies the coins. 2 means that the player gets the same amount once more.
    virtual int Ratio() const { return 2; }
    /// Returns the text of the result. If empty, the text of the template remains.
    virtual std::string Tip() const { return ""; }
    virtual void Leave();

    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

private:
    /// Whether the template has an element with this name. Some templates lack the coin jar or the sum on the video
    /// button.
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

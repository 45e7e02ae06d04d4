#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/text.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

#include <string>
#include <string_view>

namespace watersort {

/// The end of what was played beside the path: its coins, the same again for a video, and one way on. A class that
/// derives from it says what was won.
class RunEndUI : public UtilityPopUIBase {
protected:
    /// As the template names them.
    struct Buttons {
        std::string_view next, close;
    };
    explicit RunEndUI(const Buttons& buttons) : buttons(buttons) {}

    /// Pays, through GameSettleUICtrl, before anything is seen. Called once.
    virtual void Book() = 0;
    /// How many times the coins are paid in all for a video.
    virtual int Ratio() const { return 2; }
    /// What was done; empty: as the template says.
    virtual std::string Tip() const { return ""; }
    virtual void Leave();

    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

private:
    /// Not every run has a jar or a sum on its offer.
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

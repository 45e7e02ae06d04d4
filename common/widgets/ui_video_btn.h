#pragma once
#include "common/widgets/video_button_base.h"
#include "engine/core/args.h"
#include "engine/core/describe.h"
#include "engine/ui/button.h"

namespace common {

/// A button that plays a rewarded video. If there is also a plain button on the same object, it no longer reacts to
/// taps itself, but is clicked whenever the video button accepts a tap.
class UIVideoBtn : public Button, public VideoButtonBase {
public:
    UIVideoBtn() : VideoButtonBase(static_cast<Component&>(*this)) {}

protected:
    void Created() override;
    void Enabled() override;
    void Started() override;
    void Disabled() override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

    double& VideoCooldown() const override;
    void OnPressed() override;

private:
    Ref<Button> plain;
    double enableCooldownEnd = 0;  ///< game time until which Enabled() does nothing
};
DESCRIBE(UIVideoBtn, videoID, AutoCallBtnShow)

/// Plays a rewarded video when its object in the scene is clicked. The object needs a Box, which receives the click.
class ModelVideoBtn : public Component, public VideoButtonBase {
public:
    ModelVideoBtn() : VideoButtonBase(static_cast<Component&>(*this)) {}
    bool UseThisMousDwon = true;
    void ClickVideoBtn() { Press(); }

protected:
    void Created() override;
    void Enabled() override { Show(); }
    void Started() override;
    void Disabled() override { tasks.Cancel(); }
    double& VideoCooldown() const override;

private:
    void OnClick(float x, float y);
    void OnStatus(const Args* args);
};
DESCRIBE(ModelVideoBtn, videoID, AutoCallBtnShow, UseThisMousDwon)

/// A plain button that calls TSonClick instead of `clicked` while no video is ready.
class ZelVideoBtn : public Button {
public:
    Handlers<> TSonClick;
    void SetButtonState(BtnState newState) { state = newState; }

    void OnPointer(PointerKind kind, const PointerEvent& event) override;

private:
    BtnState state = BtnState::Active;
};
DESCRIBE(ZelVideoBtn)

}  // namespace common

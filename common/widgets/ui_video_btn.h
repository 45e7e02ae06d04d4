#pragma once
#include "common/widgets/video_offer.h"
#include "engine/core/args.h"
#include "engine/core/describe.h"
#include "engine/ui/button.h"

namespace common {

/// A button that plays a rewarded video. On a template's button it takes the presses and hands those that count on.
class UIVideoBtn : public Button, public VideoOffer {
public:
    UIVideoBtn() : VideoOffer(static_cast<Component&>(*this)) {}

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
    double enableCooldownEnd = 0;  ///< game time
};
DESCRIBE(UIVideoBtn, videoID, AutoCallBtnShow)

/// The same as a thing in the scene, which is pressed at its box.
class ModelVideoBtn : public Component, public VideoOffer {
public:
    ModelVideoBtn() : VideoOffer(static_cast<Component&>(*this)) {}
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

/// A plain button that has a press of its own for the time when no video is ready.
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

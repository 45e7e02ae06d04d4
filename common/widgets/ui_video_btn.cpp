/*
 * Decides when a click on a rewarded video button counts, for widgets and for models in the scene,
 * and gives a plain button a second handler for clicks while no video is ready. Accepted clicks on
 * the video buttons go to Press() of VideoButtonBase, which applies the pauses and plays the
 * video. The table row is loaded in Created() or at the latest in Show(), and Disabled() cancels
 * tasks that still wait.
 */
#include "common/widgets/ui_video_btn.h"

#include "engine/physics/box.h"
#include "engine/ui/canvas.h"
#include "framework/input/input_manager.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "sdk/services/sdk_extension.h"

namespace common {

namespace {
constexpr double enablePause = .5;  ///< seconds

// PlayVideo() sets these through VideoCooldown(). A video started by a widget holds back the other
// widgets but not the models, and the reverse.
struct Cooldowns : Single<Cooldowns> {
    double widgets = 0, models = 0;
};
}  // namespace

// ---- UIVideoBtn

void UIVideoBtn::Created() {
    for (const auto& component : object.Components())
        if (auto* button = dynamic_cast<Button*>(component.get()); button && button != this) plain = button;
    if (plain) plain->SetEnabled(false);
    if (!IsEnabled()) return;
    Load();
    if (IsOnCondition()) object.SetActive(false);
}

// After an accepted activation at 10.0, one at 10.3 does nothing and one at 10.5 counts again.
// Refused activations don't extend the pause.
void UIVideoBtn::Enabled() {
    const double now = Frame::Current().time;
    if (now < enableCooldownEnd) return CLog::Log("激励视频多次激活，CD未好");
    enableCooldownEnd = now + enablePause;
    Show();
}

void UIVideoBtn::Started() {
    if (!IsOffered() || IsOnCondition()) return;
    SDKExtension::BindFunctionBtn(SDKOpenFunction::AdsVideo, *this);
    SDKExtension::CheckVideoIsReady();
}

void UIVideoBtn::Disabled() {
    Button::Disabled();
    tasks.Cancel();
}

void UIVideoBtn::OnPointer(PointerKind kind, const PointerEvent& event) {
    if (kind != PointerKind::Click) return Button::OnPointer(kind, event);
    if (CanBeUsed() && (!plain || plain->IsUsable())) Press();
}

void UIVideoBtn::OnPressed() {
    // Copied first, because a handler run by Click() may destroy this button, and its members
    // can't be read after that.
    const Ref<Button> beside = plain;
    Click();
    if (beside) beside->clicked();
}

double& UIVideoBtn::VideoCooldown() const { return Cooldowns::Instance().widgets; }

// ---- ModelVideoBtn

void ModelVideoBtn::Created() {
    Load();
    if (IsOnCondition()) object.SetActive(false);
}

void ModelVideoBtn::Started() {
    // Bound before the return below, so buttons on a condition get clicks too, though no status
    // messages.
    InputManager::Instance().onClick.Add(Bind<&ModelVideoBtn::OnClick>(this));
    if (!IsOffered() || IsOnCondition()) return;
    MsgDispatcher::AddEventListener(GlobalEventType::VideoButtonStatus, Bind<&ModelVideoBtn::OnStatus>(this));
    const bool isReady = SDKExtension::IsOpen(SDKOpenFunction::VideoIsReady, true);
    SetButtonState(isReady ? BtnState::Active : BtnState::ActiveNotClick);
}

void ModelVideoBtn::OnClick(float x, float y) {
    if (!UseThisMousDwon || !IsRunning() || InputManager::Instance().HasPressedWidget()) return;
    const Camera* camera = Canvas::CameraOf(object);
    // Only the first box on the ray counts, so a box in front of this one keeps the click from it.
    const auto hit = camera ? Boxes::Instance().FirstHit(camera->RayThrough({x, y})) : std::nullopt;
    if (hit && &hit->box->object == &object) Press();
}

void ModelVideoBtn::OnStatus(const Args* args) {
    const std::string status = args ? args->Get<std::string>() : "";
    if (status == "0") SetButtonState(BtnState::Hide);
    if (status == "1") SetButtonState(BtnState::ActiveNotClick);
    if (status == "2") SetButtonState(BtnState::Active);
}

double& ModelVideoBtn::VideoCooldown() const { return Cooldowns::Instance().models; }

// ---- ZelVideoBtn

void ZelVideoBtn::OnPointer(PointerKind kind, const PointerEvent& event) {
    // In the state Hide, a click does nothing.
    if (kind != PointerKind::Click || state == BtnState::Active)
        Button::OnPointer(kind, event);
    else if (state == BtnState::ActiveNotClick && CanBeUsed())
        TSonClick();
}

}  // namespace common

#pragma once
#include "common/common.h"
#include "engine/core/handlers.h"
#include "engine/scene/component.h"
#include "sdk/ads/i_zel_video_btn.h"
#include "sdk/ads/video_btn_manager.h"

#include <string>

namespace common {

/// Common behaviour of buttons for rewarded videos. They are shown if the platform offers videos, play one when
/// pressed, ignore accidental second presses, report to the statistics, and pass the result to `playCallbacks`.
class VideoButtonBase : public IZelVideoBtn {
public:
    int videoID = 0;              ///< id of the button's row in the table VideoBtnConfig
    bool AutoCallBtnShow = true;  ///< reports automatically that the button is shown
    BtnState State = BtnState::Hide;

    /// Called on every accepted press, with whether a video was ready.
    Handlers<bool> clickEvent;
    /// Called with whether the video was watched to its end, even if the button no longer exists.
    Handlers<bool> playCallbacks;
    void RemoveVideoBtnListeners();

    /// Replaces the texts from the table that identify the button in the statistics.
    void SetVideoBtnData(std::string label, std::string param1, std::string param2);
    void ResetVideoBtnData(int id);
    /// Returns whether the button can be shown. A button of BtnShowType::Condition is also shown if a video is ready,
    /// and otherwise hidden.
    bool CheckCanShowVideo();

    void SetButtonState(BtnState state) override;
    void VideoBtnShow(bool isShown) override;

protected:
    explicit VideoButtonBase(Component& button) : button(button) {}

    void Load();
    /// Whether the platform offers videos and the table has a row for this button.
    bool IsOffered() const { return isVideoOpen && data; }
    bool IsOnCondition() const { return data && data->showType == int(BtnShowType::Condition); }
    void Show();
    void Press();

    /// Real time until which no button of the same class starts a video.
    virtual double& VideoCooldown() const = 0;
    virtual void OnPressed() {}
    virtual void OnClickableChanged(bool isBlocked) {}

private:
    /// Stages that the statistics receive once each time the button is shown.
    enum class Stage { None, Create, Ready };
    void Reach(Stage newStage);
    Task<> CheckReady();
    void PlayVideo();

    Component& button;
    const VideoBtnData* data = nullptr;
    std::string reportLabel, videoParam1, videoParam2;
    bool hasOwnTexts = false, isVideoOpen = false, isLoaded = false;
    Stage stage = Stage::None;
    double clickCooldown = 0;
};

}  // namespace common

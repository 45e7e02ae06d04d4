#pragma once
#include "common/common.h"
#include "engine/core/handlers.h"
#include "engine/scene/component.h"
#include "sdk/ads/i_zel_video_btn.h"
#include "sdk/ads/video_btn_manager.h"

#include <string>

namespace common {

/// What every button for a rewarded video does: it is shown where the platform has videos, plays one when it is
/// pressed, keeps players from pressing twice, tells the statistics, and hands the result to whoever listens.
class VideoOffer : public IZelVideoBtn {
public:
    int videoID = 0;              ///< row of VideoBtnConfig
    bool AutoCallBtnShow = true;  ///< being shown is reported by itself
    BtnState State = BtnState::Hide;

    /// On every press that counts: whether a video was ready.
    Handlers<bool> clickEvent;
    /// Whether it was watched to its end. Also told when the button is gone by then.
    Handlers<bool> playCallbacks;
    void RemoveVideoBtnListeners();

    /// Other texts for the statistics than those of the row.
    void SetVideoBtnData(std::string label, std::string param1, std::string param2);
    void ResetVideoBtnData(int id);
    /// For buttons that the game shows on a condition: shows this one if a video is ready.
    bool CheckCanShowVideo();

    void SetButtonState(BtnState state) override;
    void VideoBtnShow(bool isShown) override;

protected:
    explicit VideoOffer(Component& button) : button(button) {}

    void Load();
    /// There are videos, and a row for this button.
    bool IsOffered() const { return isVideoOpen && data; }
    bool IsOnCondition() const { return data && data->showType == int(BtnShowType::Condition); }
    void Show();
    void Press();

    /// Of all buttons of one class: the steady time until which none of them starts a video.
    virtual double& VideoCooldown() const = 0;
    virtual void OnPressed() {}
    virtual void OnClickableChanged(bool isBlocked) {}

private:
    /// The statistics want to know these of each showing, once.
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

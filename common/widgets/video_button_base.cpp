/*
 * Takes a rewarded video button from its table row to the reward. Load() fetches the row and the
 * texts for the statistics, Show() reports the button and starts CheckReady(), and Press() filters
 * presses by two pauses before PlayVideo() runs. The stage moves from None over Create to Ready,
 * and Reach() sends each step to the statistics. What the end of a video needs is copied into a
 * VideoPlay, because the button may be gone by then.
 */
#include "common/widgets/video_button_base.h"

#include "common/widgets/watched_videos.h"
#include "engine/scene/object.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/game_frame_lang.h"
#include "framework/log/c_log.h"
#include "framework/settings/app_setting.h"
#include "framework/sound/ui_audio_manager.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/bridge/operations.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/sdk_extension.h"

#include <array>

namespace common {

namespace {
constexpr double clickPause = 1, videoPause = 5, readyWait = 1;  ///< seconds

/// A playing video, with the data for its end. It outlives the button, so that the player always gets the reward.
struct VideoPlay {
    VideoBtnData data;
    std::string label, param1, param2;
    Handlers<bool> callbacks;

    void Report(bool isWatched) const {
        ReportManager& reports = ReportManager::Instance();
        if (!isWatched) return reports.NewReportVideoFail(label, param1, param2);
        reports.NewReportVideoSuccess(label, param1, param2);
        constexpr std::array<std::string_view, 3> purposes = {"videoreward", "videoalive", "videounlock"};
        // Other flags get only the success report. With flag 1 the event is "videoalive", and a
        // row with a label also sends "videoalive_" followed by the game's name.
        if (data.videFlag < 0 || data.videFlag >= int(purposes.size())) return;
        const std::string event(purposes[size_t(data.videFlag)]), &game = AppSetting::Instance().MineGameName;
        reports.ReportEvent(event, game, 1);
        if (!data.ReportLable.empty()) reports.ReportEvent(event + "_" + game, data.ReportLable, 1);
    }
};

class VideoPlays : public Tracked, public Single<VideoPlays> {};
}  // namespace

// ---- data

void VideoButtonBase::Load() {
    isLoaded = true;
    isVideoOpen = SDKExtension::IsOpen(SDKOpenFunction::AdsVideo);
    data = VideoBtnManager::GetVideoBtnData(videoID);
    // Texts from SetVideoBtnData() survive every later Load(), also one for another id.
    if (!data || hasOwnTexts) return;
    reportLabel = data->ReportLable;
    videoParam1 = data->Video_param1;
    videoParam2 = data->Video_param2;
}

void VideoButtonBase::SetVideoBtnData(std::string label, std::string param1, std::string param2) {
    reportLabel = std::move(label);
    videoParam1 = std::move(param1);
    videoParam2 = std::move(param2);
    hasOwnTexts = true;
}

void VideoButtonBase::ResetVideoBtnData(int id) {
    if (id == videoID) return CLog::Log(fmt::format("设置的ID与已有的ID是一样的=[{}]", id));
    videoID = id;
    Load();
    if (!IsOffered()) button.object.SetActive(false);
}

void VideoButtonBase::RemoveVideoBtnListeners() {
    clickEvent.Clear();
    playCallbacks.Clear();
}

// ---- visibility

void VideoButtonBase::Show() {
    if (!isLoaded) Load();
    if (!IsOffered()) return button.object.SetActive(false);
    if (AutoCallBtnShow) VideoBtnShow(true);
    if (!IsOnCondition()) button.tasks.Run(&VideoButtonBase::CheckReady, this);
}

void VideoButtonBase::VideoBtnShow(bool isShown) {
    ReportManager& reports = ReportManager::Instance();
    if (!isShown)
        reports.NewReportVideoUnable(reportLabel);
    else if (!AdsManager::Instance().isVideoReady())
        reports.NewReportVideoNoAds(reportLabel);
    else
        reports.NewReportVideoShow(reportLabel, videoParam1, videoParam2);
}

Task<> VideoButtonBase::CheckReady() {
    // Disabling the button within this second cancels the task, so a brief showing reaches no
    // stage.
    co_await Seconds(readyWait);
    Reach(Stage::Create);
    if (SDKExtension::IsOpen(SDKOpenFunction::VideoIsReady)) Reach(Stage::Ready);
}

void VideoButtonBase::Reach(Stage newStage) {
    stage = newStage;
    ReportManager::Instance().TrackVideo(int(stage));
}

void VideoButtonBase::SetButtonState(BtnState state) {
    if (!data) return;
    State = state;
    if (state == BtnState::Hide) return button.object.SetActive(false);
    OnClickableChanged(state != BtnState::Active);
    // Reports a video that becomes ready after CheckReady() has found none. In stage None nothing
    // is sent, so Ready never comes before Create.
    if (state == BtnState::Active && stage == Stage::Create) Reach(Stage::Ready);
}

bool VideoButtonBase::CheckCanShowVideo() {
    Load();
    if (!IsOffered()) return false;
    if (!IsOnCondition()) return true;
    Reach(Stage::Create);
    const bool isReady = SDKExtension::IsOpen(SDKOpenFunction::VideoIsReady, true);
    State = isReady ? BtnState::Active : BtnState::ActiveNotClick;
    button.object.SetActive(isReady);
    if (isReady) Reach(Stage::Ready);
    return isReady;
}

// ---- pressing

void VideoButtonBase::Press() {
    if (!data) return;
    if (data->AudioId != -1) UIAudioManager::Instance().Play(data->AudioId);
    const double now = Frame::Current().realTime;
    if (now < VideoCooldown()) {
        // After a video started at 100, clickCooldown is 101 and VideoCooldown() 105. A second
        // press at 100.5 counts as a mistake and is only logged, while one at 103 also shows the
        // message.
        const bool isMistake = now < clickCooldown;
        if (!isMistake) SDKToolOperations::ShowToast(GameFrameLang::Get("Sdk_NoAdsTips"));
        return CLog::Log(fmt::format("目前正处于视频播放CD中:{:.1f}", VideoCooldown() - now));
    }
    if (now < clickCooldown) return CLog::Log(fmt::format("目前正处于视频点击CD中{:.1f}", clickCooldown - now));
    clickCooldown = now + clickPause;

    ReportManager::Instance().TrackVideo(3);
    ReportManager::Instance().NewReportVideoClick(reportLabel, videoParam1, videoParam2);
    // Handlers of clickEvent and OnPressed() may destroy the button, so its members are used
    // afterwards only while this Ref holds. State is read again before PlayVideo(), so a handler
    // can still prevent the video by changing it.
    const Ref<Component> living = &button;
    clickEvent(State == BtnState::Active);
    if (living) OnPressed();
    if (living && State == BtnState::Active) PlayVideo();
}

void VideoButtonBase::PlayVideo() {
    VideoCooldown() = Frame::Current().realTime + videoPause;
    ReportManager::Instance().NewReportVideoPlay(reportLabel, videoParam1, videoParam2);
    VideoPlay play{*data, reportLabel, videoParam1, videoParam2, playCallbacks};
    const auto ended = [play, self = Ref<Component>(&button), game = Ref(&WatchedVideos::Instance()), this](
                           const std::string&, bool isWatched) mutable {
        // `this` may be used only while `self` holds, so that is checked first. A button for
        // several showings then runs through its stages again for the next video.
        if (self && play.data.showType == int(BtnShowType::MultipleShow) && self->IsRunning()) {
            stage = Stage::None;
            self->tasks.Run(&VideoButtonBase::CheckReady, this);
        }
        play.Report(isWatched);
        if (!game) return;  // the player has left the game: some callbacks would still work, but their records are gone
        if (isWatched) game->onWatched();
        play.callbacks(isWatched);
        // Saving comes last, so that it includes what the callbacks have granted.
        if (isWatched) DataManagerPool::Instance().SaveData();
    };
    // The callback is tied to a singleton instead of the button, so it isn't lost when the button
    // is destroyed.
    AdsManager::Instance().ShowVide(VideFlag(data->videFlag), {&VideoPlays::Instance(), ended});
}

}  // namespace common

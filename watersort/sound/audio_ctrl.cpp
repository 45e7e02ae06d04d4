/*
 * Plays and stops sounds by way of UIAudioManager and lets them answer the messages of the game.
 * LevelControl holds the numbers of the pushWaterMusic sounds from PlayAudio until StopAudio,
 * which is how the pause listener finds them. A sound that is stopped by other means would stay in
 * that list.
 */
#include "watersort/sound/audio_ctrl.h"

#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/sound/ui_audio_manager.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "watersort/config/config_mgr.h"
#include "watersort/guides/item_use_guide.h"
#include "watersort/levels/level_control.h"
#include "watersort/tools/utility_pop_ui_base.h"

#include <algorithm>

namespace watersort {

namespace {
// The flag in the message is passed on as it is, so one listener serves both of its values.
void PausePouring(const Args* args) {
    for (const int playing : LevelControl::Instance().curPlayAudioID_Loop)
        UIAudioManager::Instance().PauseParallelAudioByGUID(playing, args->Get<bool>(0));
}

// The cast gives null for a screen of another type, which makes the answer false.
bool IsPopUp(const Args* args) { return dynamic_cast<UtilityPopUIBase*>(args->Get<BaseUI*>(0)); }
}  // namespace

int AudioCtrl::PlayAudio(AudioDefine sound, float from) {
    const int playing = UIAudioManager::Instance().Play(int(sound), from);
    if (sound == AudioDefine::pushWaterMusic) LevelControl::Instance().curPlayAudioID_Loop.push_back(playing);
    return playing;
}

float AudioCtrl::StopAudio(int playing) {
    std::vector<int>& loops = LevelControl::Instance().curPlayAudioID_Loop;
    // Other sounds aren't in the list, so nothing is erased for them, but they are stopped all the
    // same.
    if (const auto loop = std::ranges::find(loops, playing); loop != loops.end()) loops.erase(loop);
    return UIAudioManager::Instance().StopParallelAudioByGUID(playing);
}

void AudioCtrl::Accompany(Tracked& game) {
    // The answers are plain function pointers, so the lambdas passed here can't capture anything.
    const auto listen = [&](std::string_view message, void (*answer)(const Args*)) {
        MsgDispatcher::AddEventListener(message, {&game, answer});
    };
    listen(GlobalEventType::NewGamePause, PausePouring);
    listen(GlobalEventType::OpenUI, [](const Args* args) {
        if (IsPopUp(args)) PlayAudio(AudioDefine::popUpSound);
    });
    listen(GlobalEventType::CloseUI, [](const Args* args) {
        if (IsPopUp(args)) PlayAudio(AudioDefine::popUpGoneSound);
    });
}

void AudioCtrl::PlayVibrative() {
    if (ItemUseGuideUICtrl::Instance().loadGuideLving) return;
    const SettingConfig& setting = ConfigMgr::Instance().settingConfig;
    SDKToolManager::Instance().VibrateStatic_Override(setting.vibrativeT, setting.vibrativeType);
}

}  // namespace watersort

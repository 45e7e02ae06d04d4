#include "watersort/sound/audio_ctrl.h"

#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/sound/ui_audio_manager.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "watersort/config/config_mgr.h"
#include "watersort/guides/item_use_guide.h"

#include <algorithm>
#include <utility>

namespace watersort {

AudioCtrl::AudioCtrl() {
    MsgDispatcher::AddEventListener(framework::GlobalEventType::NewGamePause, Bind<&AudioCtrl::OnGamePause>(this));
}

int AudioCtrl::PlayAudio(AudioDefine sound) {
    const int playing = UIAudioManager::Instance().Play(int(sound));
    if (sound == AudioDefine::pushWaterMusic) Instance().curPlayAudioID_Loop.push_back(playing);
    return playing;
}

void AudioCtrl::StopAudio(int playing) {
    std::vector<int>& loops = Instance().curPlayAudioID_Loop;
    if (const auto loop = std::ranges::find(loops, playing); loop != loops.end()) loops.erase(loop);
    UIAudioManager::Instance().StopParallelAudioByGUID(playing);
}

void AudioCtrl::OnGamePause(const Args* args) {
    for (const int playing : curPlayAudioID_Loop)
        UIAudioManager::Instance().PauseParallelAudioByGUID(playing, args->Get<bool>(0));
}

void AudioCtrl::PlayBgAudio() {
    int& music = Instance().bgMusicAudioID;
    if (music == -1) music = PlayAudio(AudioDefine::bgMusic);
}

void AudioCtrl::CloseBgAudio() {
    int& music = Instance().bgMusicAudioID;
    if (music != -1) StopAudio(std::exchange(music, -1));
}

void AudioCtrl::PlayVibrative() {
    if (ItemUseGuideUICtrl::Instance().loadGuideLving) return;
    SDKToolManager::Instance().VibrateStatic_Override(Setting().vibrativeT, Setting().vibrativeType);
}

}  // namespace watersort

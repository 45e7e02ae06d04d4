#include "watersort/sound/audio_ctrl.h"

#include "framework/sound/ui_audio_manager.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "watersort/config/config_mgr.h"
#include "watersort/guides/item_use_guide.h"
#include "watersort/levels/level_control.h"

#include <algorithm>

namespace watersort {

int AudioCtrl::PlayAudio(AudioDefine sound) {
    const int playing = UIAudioManager::Instance().Play(int(sound));
    if (sound == AudioDefine::pushWaterMusic) LevelControl::Instance().curPlayAudioID_Loop.push_back(playing);
    return playing;
}

void AudioCtrl::StopAudio(int playing) {
    std::vector<int>& loops = LevelControl::Instance().curPlayAudioID_Loop;
    if (const auto loop = std::ranges::find(loops, playing); loop != loops.end()) loops.erase(loop);
    UIAudioManager::Instance().StopParallelAudioByGUID(playing);
}

void AudioCtrl::PausePouring(bool isPaused) {
    for (const int playing : LevelControl::Instance().curPlayAudioID_Loop)
        UIAudioManager::Instance().PauseParallelAudioByGUID(playing, isPaused);
}

void AudioCtrl::PlayVibrative() {
    if (ItemUseGuideUICtrl::Instance().loadGuideLving) return;
    const SettingConfig& setting = ConfigMgr::Instance().settingConfig;
    SDKToolManager::Instance().VibrateStatic_Override(setting.vibrativeT, setting.vibrativeType);
}

}  // namespace watersort

/*
 * Translates the sounds of the game into table numbers and passes them to the audio manager.
 * Pouring sounds loop, so their ids are kept from PlayAudio() until StopAudio(), and pauses apply
 * to the sounds in this list. The background music has its own id and position. Messages about
 * buttons and screens trigger their sounds without a call from the screens.
 */
#include "watersort/base/sound/audio_ctrl.h"

#include "engine/application/application.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/sound/ui_audio_manager.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/base/tables/setting_config.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace watersort {

namespace {
// The first argument of both screen messages is the screen. Only classes derived from
// UtilityPopUIBase count as pop-ups.
bool IsPopUp(const Args* screen) { return dynamic_cast<UtilityPopUIBase*>(screen->Get<BaseUI*>(0)); }
}  // namespace

AudioCtrl::AudioCtrl() {
    using framework::GlobalEventType;
    MsgDispatcher::AddEventListener(GlobalEventType::NewGamePause, Bind<&AudioCtrl::OnGamePause>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::UIButtonClick, Bind<&AudioCtrl::OnButton>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::OpenUI, Bind<&AudioCtrl::OnScreenOpened>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::CloseUI, Bind<&AudioCtrl::OnScreenClosed>(this));
}

int AudioCtrl::PlayAudio(AudioDefine sound, float from) {
    const int playing = UIAudioManager::Instance().Play(Instance().NextForm(sound), from);
    // Other sounds are not recorded, so whoever needs to stop one must keep the returned id.
    if (sound != AudioDefine::pushWaterMusic) return playing;
    Instance().curPlayAudioID_Loop.push_back(playing);
    // A pour may begin in the same frame as a pause. Demonstrations keep their sounds, because time continues for them.
    if (Application::Instance().timeScale == 0) UIAudioManager::Instance().PauseParallelAudioByGUID(playing, true);
    return playing;
}

int AudioCtrl::NextForm(AudioDefine sound) {
    using enum AudioDefine;
    constexpr std::pair<AudioDefine, int> forms[] = {
        {pushWaterMusic, 3}, {cupTakeUpSound, 3}, {comOneCupSound, 5}, {wheelSound, 3}};
    const auto* found = std::ranges::find(forms, sound, &std::pair<AudioDefine, int>::first);
    if (found == std::end(forms)) return int(sound);
    int& last = lastForms[sound];
    // Adds at least 1 and less than the number of variants, so the result always differs from the
    // last one. With 3 variants and 2 as the last, adding 1 gives 0 and adding 2 gives 1.
    last = (last + chance.Int(1, found->second - 1)) % found->second;
    // Variants are numbered from 1 behind the sound's own number: variant index 2 of sound 1002 is
    // 10023.
    return 10 * int(sound) + 1 + last;
}

void AudioCtrl::PlayTubeDone(float height) {
    constexpr int highest = 4;
    // Maps the height to one of five variants: 0.5 becomes 2 and plays 11043. Values outside 0 to
    // 1 are clamped, so the number stays within the five.
    const int form = std::clamp(int(std::lround(highest * height)), 0, highest);
    UIAudioManager::Instance().Play(10 * int(AudioDefine::comOneCupSound) + 1 + form);
}

float AudioCtrl::StopAudio(int playing) {
    std::vector<int>& loops = Instance().curPlayAudioID_Loop;
    // Ids that are not in the list, such as that of the music, are stopped just the same.
    if (const auto loop = std::ranges::find(loops, playing); loop != loops.end()) loops.erase(loop);
    return UIAudioManager::Instance().StopParallelAudioByGUID(playing);
}

void AudioCtrl::PlayBgAudio() {
    AudioCtrl& self = Instance();
    // An id of -1 means that no music plays. The check keeps a second call from starting the music
    // twice.
    if (self.bgMusicAudioID == -1) self.bgMusicAudioID = PlayAudio(AudioDefine::bgMusic, self.musicPlace);
}

void AudioCtrl::CloseBgAudio() {
    AudioCtrl& self = Instance();
    // Clears the id and stores the position, from which the next PlayBgAudio() continues.
    if (self.bgMusicAudioID != -1) self.musicPlace = StopAudio(std::exchange(self.bgMusicAudioID, -1));
}

void AudioCtrl::OnGamePause(const Args* args) {
    for (const int playing : curPlayAudioID_Loop)
        UIAudioManager::Instance().PauseParallelAudioByGUID(playing, args->Get<bool>(0));
}

void AudioCtrl::OnButton(const Args*) { PlayAudio(AudioDefine::btnSound); }

void AudioCtrl::OnScreenOpened(const Args* screen) {
    if (IsPopUp(screen)) PlayAudio(AudioDefine::popUpSound);
}

void AudioCtrl::OnScreenClosed(const Args* screen) {
    if (IsPopUp(screen)) PlayAudio(AudioDefine::popUpGoneSound);
}

void AudioCtrl::PlayVibrative() {
    SDKToolManager::Instance().VibrateStatic_Override(Setting().vibrativeT, Setting().vibrativeType);
}

}  // namespace watersort

/*
 * Forwards sounds to UIAudioManager by their numbers and vibration to SDKToolManager. The state
 * kept here is the position of the gate bell, which RingGate advances and LowerBell resets.
 */
#include "parking/base/sound/sounds.h"

#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/sound/ui_audio_manager.h"
#include "sdk/tools/sdk_tool_manager.h"

namespace parking {

void Sounds::ListenToButtons() {
    MsgDispatcher::AddEventListener(framework::GlobalEventType::UIButtonClick, Bind<&Sounds::OnButton>(&Instance()));
}

int Sounds::Play(Sound sound) { return UIAudioManager::Instance().Play(int(sound)); }
// The size becomes the last digit: Drive, 1007, with size 2 plays sound 10072.
int Sounds::Play(CarSound sound, int carSize) { return UIAudioManager::Instance().Play(int(sound) * 10 + carSize); }
void Sounds::Stop(int playing) { UIAudioManager::Instance().StopParallelAudioByGUID(playing); }
void Sounds::SetPaused(int playing, bool paused) {
    UIAudioManager::Instance().PauseParallelAudioByGUID(playing, paused);
}
void Sounds::PlayMusic(Sound music) {
    UIAudioManager::Instance().Play(framework::AudioCompositeType::Single, {int(music)});
}

void Sounds::RingGate(int left) {
    constexpr int lowest = 10081, bells = 8;
    int& bell = Instance().bell;
    // `bell` runs through 14 steps: 0 to 7 are used as they are, and 8 to 13 are mirrored to 6
    // down to 1, so neither end rings twice in a row. Below 8 cars `left` alone decides: 7 gives
    // the lowest bell, 0 the highest.
    const int rung = left < bells ? bells - 1 - left : bell < bells ? bell : 2 * bells - 2 - bell;
    UIAudioManager::Instance().Play(lowest + rung);
    bell = (bell + 1) % (2 * bells - 2);
}

void Sounds::Vibrate(int level) {
    constexpr int milliseconds = 100;
    SDKToolManager::Instance().VibrateStatic_Override(milliseconds, level);
}

}  // namespace parking

/*
 * Turns events of the game into sound ids and plays them through UIAudioManager. The notes and
 * variants are a base number plus a step worked out from the caller's count or progress. Heard
 * holds the little state there is, the last variant for things put back, and receives the button
 * clicks.
 */
#include "sorting/base/sound/audio_help.h"

#include "common/base/single_class.h"
#include "engine/core/random.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/sound/ui_audio_manager.h"

#include <cmath>

namespace sorting {

namespace {
constexpr int setDown = 20050, putBack = 20060, rowFull = 20130, passed = 20140;  ///< base numbers of the variants

struct Heard : SingleClass<Heard> {
    int lastPutBack = 1;
    void OnButton(const Args*) { AudioHelp::PlayClickAudio(); }
};

void PlayNumber(int id) { UIAudioManager::Instance().Play(id); }
}  // namespace

void AudioHelp::ListenToButtons() {
    MsgDispatcher::AddEventListener(GlobalEventType::UIButtonClick, Bind<&Heard::OnButton>(&Heard::Instance()));
}

void AudioHelp::Play(Sound sound) { PlayNumber(int(sound)); }

void AudioHelp::PlayFangzhiAudio(int number) {
    constexpr int highest = 7;
    // Steps 0 to 7 rise and 8 to 13 fall: number 7 plays 20058, 8 plays 20057, 13 plays 20052 and
    // 14 starts again with 20051.
    const int step = number % (2 * highest);
    PlayNumber(setDown + 1 + (step <= highest ? step : 2 * highest - step));
}

void AudioHelp::PlayNaqiAudio() {
    constexpr int variants = 3;
    int& last = Heard::Instance().lastPutBack;
    // Moves on by 1 or 2 within a circle of 3, so it can't land on the same variant: 3 becomes 1
    // or 2.
    last = (last - 1 + Random::Shared().Int(1, variants - 1)) % variants + 1;
    PlayNumber(putBack + last);
}

void AudioHelp::PlayRowAudio(int number) {
    constexpr int variants = 5;
    // Numbers 0 to 4 play 20131 to 20135, then 5 plays 20134 and 6 plays 20135.
    PlayNumber(rowFull + (number < variants ? number + 1 : variants - number % 2));
}

void AudioHelp::PlayPassedAudio(float way) {
    constexpr int highest = 7;
    // Goes from 20141 at 0 to 20148 at 1. A `way` outside this range would leave these notes.
    PlayNumber(passed + 1 + int(std::lround(highest * way)));
}

}  // namespace sorting

/*
 * Starts sounds, removes the ended ones and picks what comes next. Begin adds a sound to the list
 * and reports it. Step, which has to run regularly, takes out a finished sound, reports its end
 * and calls Ended, where the sequence and the single group start their next one. Listeners run in
 * the middle of this and may start or stop sounds themselves.
 */
#include "framework/sound/audio_composite.h"

#include "engine/core/clock.h"
#include "engine/core/guarded.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/sound/audio_manager.h"

#include <algorithm>
#include <utility>

namespace framework {

namespace {
constexpr double echoSeconds = .05;

/// Catches errors of listeners, so that they can't keep the next sounds from playing.
void Tell(std::string_view event, int guid) {
    Guarded([&] { MsgDispatcher::SendMessage(event, guid); }, "a listener for sound events");
}
}  // namespace

AudioAction* AudioCompositeBase::Begin(int id, float from, bool mayLoop) {
    const AudioData* row = AudioManager::Instance().GetAudioData(id);
    if (!row) return nullptr;
    // Refers to the sound and not to its slot in the list, so it stays valid if a listener adds
    // sounds and the vector grows.
    AudioAction& action = *playing.emplace_back(std::make_unique<AudioAction>(*row, from, mayLoop));
    Tell(GlobalEventType::AudioPlayStart, action.guid);
    return &action;
}

void AudioCompositeBase::Step() {
    // Goes by index because listeners and Ended can append to the list. After an erase `i` stays,
    // as the next sound has moved there.
    for (size_t i = 0; i < playing.size();) {
        if (playing[i]->Step()) {
            ++i;
            continue;
        }
        // Copied because the erase destroys the sound. It leaves the list before the message, so
        // that Find no longer returns it and Ended can see an empty group.
        const int guid = playing[i]->guid;
        playing.erase(playing.begin() + ptrdiff_t(i));
        Tell(GlobalEventType::AudioPlayEnd, guid);
        Ended();
    }
}

void AudioCompositeBase::Stop(std::optional<VoiceType> kind) {
    // The stopped sounds remain in the list until Step removes them, so IsPlaying is still true
    // right after this.
    for (const auto& each : playing)
        if (!kind || each->kind == *kind) each->Stop();
}

float AudioCompositeBase::StopByGUID(int guid) {
    AudioAction* action = Find(guid);
    if (!action) return 0;
    const float place = action->Place();
    action->Stop();
    return place;
}

AudioAction* AudioCompositeBase::Find(int guid) const {
    const auto found = std::ranges::find(playing, guid, [](const auto& each) { return each->guid; });
    return found == playing.end() ? nullptr : found->get();
}

void AudioCompositeBase::StopLoops(const std::vector<int>& exceptGuids) {
    for (const auto& each : playing) {
        const bool isKnown = std::ranges::find(exceptGuids, each->guid) != exceptGuids.end();
        if (each->Loops() && each->kind == VoiceType::Sound && !isKnown) each->Stop();
    }
}

void AudioCompositeBase::Pause(bool paused) {
    for (const auto& each : playing) each->Pause(paused);
}

void AudioCompositeBase::SetVolume(VoiceType kind, float volume) {
    for (const auto& each : playing)
        if (each->kind == kind) each->SetVolume(volume);
}

void AudioParallel::Play(const std::vector<int>& ids) {
    for (const int id : ids) Play(id);
}

int AudioParallel::Play(int id, float from) {
    if (IsEcho(id)) return 0;
    const AudioAction* action = Begin(id, from);
    return action ? action->guid : 0;
}

bool AudioParallel::IsEcho(int id) {
    const AudioData* row = AudioManager::Instance().GetAudioData(id);
    if (!row || AudioAction::WayOf(*row) != AudioActionType::Once) return false;
    const double now = Clock::SteadyTime();
    const auto [last, isFirst] = begun.try_emplace(id, now);
    // A refused call doesn't renew the time, or a quick series would stay silent: of calls at 0,
    // .03 and .06 seconds, the first and the third play.
    if (!isFirst && now - last->second < echoSeconds) return true;
    last->second = now;
    return false;
}

void AudioParallel::Play(int id, Object& source) {
    if (IsEcho(id)) return;
    if (AudioAction* action = Begin(id)) action->ComeFrom(source);
}

void AudioSequence::Play(const std::vector<int>& ids) {
    waiting.insert(waiting.end(), ids.begin(), ids.end());
    // Gets an idle group going; otherwise the new sounds wait for Step to call Ended.
    if (!IsPlaying()) Ended();
}

void AudioSequence::Ended() {
    // Goes on to the next id if Begin finds no such sound, since nothing would then end and call
    // this again. Looping is off because a loop would hold up the queue.
    while (!waiting.empty() && !IsPlaying()) {
        const int id = waiting.front();
        waiting.pop_front();
        Begin(id, 0, false);
    }
}

void AudioSequence::Stop(std::optional<VoiceType> kind) {
    // Emptied even if just one type is stopped, or Step would carry on with the queue.
    waiting.clear();
    AudioCompositeBase::Stop(kind);
}

void AudioSingle::Play(const std::vector<int>& ids) {
    if (ids.empty()) return;
    next = ids.front();
    // Calls the base version, as the group's own Stop would clear `next`. If 5 and then 7 are
    // requested while another sound fades out, 7 replaces 5.
    AudioCompositeBase::Stop();
    if (!IsPlaying()) Ended();
}

void AudioSingle::Ended() {
    // `next` is emptied before Begin sends its message, so a request made by a listener isn't
    // lost.
    if (next) Begin(*std::exchange(next, std::nullopt));
}

void AudioSingle::Stop(std::optional<VoiceType> kind) {
    next.reset();
    AudioCompositeBase::Stop(kind);
}

}  // namespace framework

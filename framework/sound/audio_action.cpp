/*
 * Plays one sound and shapes its volume over time. The constructor starts the voice; from then on
 * Step has to be called regularly, because it follows the source, derives the fades from the
 * position, sends fading loops back to their start and stops other sounds at their end. Stop sets
 * overAt, and Step returns false once that time has come.
 */
#include "framework/sound/audio_action.h"

#include "engine/core/clock.h"
#include "framework/sound/audio_manager.h"

#include <algorithm>

namespace framework {

namespace {
constexpr float fadeSeconds = 1, musicInSeconds = 2, outSeconds = .06f;

int NextGuid() {
    static int last = 0;
    return ++last;
}
}  // namespace

AudioActionType AudioAction::WayOf(const AudioData& row) {
    const bool isKnown = row.Ptype >= int(AudioActionType::Once) && row.Ptype <= int(AudioActionType::LoopFade);
    return isKnown ? AudioActionType(row.Ptype) : AudioActionType::Once;
}

// The members are initialized in the order of the header, so `kind` and `way` are ready for
// `setting` and `loops`.
AudioAction::AudioAction(const AudioData& row, float from, bool mayLoop)
    : guid(NextGuid()),
      id(row.id),
      kind(VoiceType(row.VoiceType)),
      way(WayOf(row)),
      loops(mayLoop && (way == AudioActionType::Loop || way == AudioActionType::LoopFade)),
      isEverywhere(row.Atype == int(AudioMode::A2D)),
      begin(std::max(from, float(row.StartTime))),
      volume(row.Vol > 0 ? row.Vol : 1),
      setting(AudioManager::VolumeOf(kind)) {
    Mixer& mixer = Mixer::Instance();
    const SoundClipPtr clip = mixer.Load(row.ResPath);
    end = row.EndTime > 0 ? float(row.EndTime) : clip->Seconds();
    // Sounds with fades start silent and get their volume from Step, so the mixer's own fade-in is
    // left to music without them.
    const bool comesInSlowly = kind == VoiceType::Music && !Fades();
    voice = mixer.Play(clip, {.volume = Fades() ? 0 : volume * setting,
                              .loops = loops,
                              .from = begin,
                              .fadeIn = comesInSlowly ? musicInSeconds : 0});
}

AudioAction::~AudioAction() { Stop(); }

void AudioAction::ComeFrom(Object& thing) {
    source = &thing;
    // Stays true when the object is gone and `source` has become null. This is how Step tells a
    // lost source from a sound that never had one.
    hasSource = true;
    FollowSource();
}

void AudioAction::FollowSource() const {
    const Object* listener = AudioManager::Instance().Listener();
    if (!isEverywhere && source && listener)
        voice.SetPlace(listener->transform.ToLocal(source->transform.WorldPosition()));
}

float AudioAction::Level() const {
    const float position = voice.Position();
    // With begin 2 and end 10, position 2.5 gives .5, 9.75 gives .25, and 5 is limited to 1.
    return std::clamp(std::min(position - begin, end - position) / fadeSeconds, 0.f, 1.f);
}

bool AudioAction::Step() {
    // Returns before RefreshVolume, so that the fade-out given to voice.Stop isn't disturbed from
    // here.
    if (IsEnding()) return Clock::SteadyTime() < overAt;
    if (!voice.IsAlive()) return false;
    if (hasSource && !source) Stop();
    FollowSource();
    if (Fades()) {
        // The fades are silent at both ends, so the jump back can't be heard.
        if (loops && (voice.Position() >= end || voice.Position() < begin)) voice.SetPosition(begin);
        RefreshVolume();
    }
    if (!loops && voice.Position() >= end) Stop();
    return !IsEnding() || Clock::SteadyTime() < overAt;
}

void AudioAction::Stop() {
    if (IsEnding()) return;
    // A fading sound that has reached its end has level 0 and is over now; one stopped midway
    // counts as playing for another second. Looping music without fades is over now as well,
    // although its voice gets a slow fade-out below.
    overAt = Clock::SteadyTime() + (Fades() && Level() > 0 ? fadeSeconds : 0);
    const bool goesSlowly = Fades() || (loops && kind == VoiceType::Music);
    voice.Stop(goesSlowly ? fadeSeconds : outSeconds);
}

void AudioAction::Pause(bool paused) {
    if (paused)
        voice.Pause();
    else
        voice.Resume();
}

void AudioAction::Mute(bool muted) {
    isMuted = muted;
    RefreshVolume();
}

void AudioAction::SetVolume(float newSetting) {
    setting = newSetting;
    RefreshVolume();
}

void AudioAction::RefreshVolume() const { voice.SetVolume(isMuted ? 0 : volume * setting * (Fades() ? Level() : 1)); }

}  // namespace framework

/*
 * Plays one clip at a time on an OpenAL source, from a single buffer or through a SoundStream, and
 * ramps the gain to avoid clicks. Begin() takes the source into use by setting clip, and End()
 * gives it back by clearing it. Pause() and Stop() only start a fade to zero; the source is paused
 * or freed by later calls of Step(), so Step() has to be called regularly.
 */
#include "engine/sound/sound_source.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {
constexpr float softEdge = .03f;  ///< seconds; shorter fades click
/// Seconds in which the device smooths each change of volume. A source that ends before that time clicks.
constexpr float smoothed = .03f;
}  // namespace

SoundSource::SoundSource() {
    alGetError();
    alGenSources(1, &source);
    if (alGetError() != AL_NO_ERROR) source = 0;
    alSourcei(source, AL_SOURCE_RELATIVE, AL_TRUE);
}

SoundSource::~SoundSource() {
    if (!IsFree()) End();
    alDeleteSources(1, &source);
}

// ---- called by its voice

void SoundSource::Begin(SoundClipPtr newClip, const PlayOptions& how, SoundFeeder& feeder, uint32_t newVoice) {
    clip = std::move(newClip);
    voice = newVoice;
    isPaused = false;
    fade = how.fadeIn > 0 ? 0 : 1;
    FadeTo(1, how.fadeIn);
    SetVolume(how.volume);
    if (clip->IsStreamed()) {
        stream = std::make_unique<SoundStream>(clip, source, how.loops, feeder);
    } else {
        alSourcei(source, AL_BUFFER, ALint(clip->buffer));
        alSourcei(source, AL_LOOPING, how.loops);
    }
    if (how.from > 0) SetPosition(how.from);
    Play();
}

void SoundSource::Pause() {
    isPaused = true;
    FadeTo(0, softEdge);
}

void SoundSource::Resume() {
    isPaused = false;
    Play();
    // If the pause is still fading out, the source is still playing and the fade just turns round:
    // from .4 it rises by .6 in .03 seconds.
    FadeTo(1, softEdge);
}

void SoundSource::Stop(float fadeSeconds) {
    voice = 0;
    FadeTo(0, fadeSeconds);
}

void SoundSource::SetVolume(float newVolume) {
    volume = newVolume;
    SetGain();
}

void SoundSource::SetPlace(Vec3 fromListener) const {
    alSourcei(source, AL_SOURCE_SPATIALIZE_SOFT, AL_TRUE);
    // OpenAL looks along negative z, while ahead is positive here.
    alSource3f(source, AL_POSITION, fromListener.x, fromListener.y, -fromListener.z);
}

float SoundSource::Position() const {
    if (stream) return stream->Position();
    ALfloat seconds = 0;
    alGetSourcef(source, AL_SEC_OFFSET, &seconds);
    return seconds;
}

void SoundSource::SetPosition(float seconds) const {
    if (stream) return stream->SetPosition(seconds);
    const int64_t frame = int64_t(double(seconds) * clip->rate);
    alSourcei(source, AL_SAMPLE_OFFSET, ALint(std::clamp<int64_t>(frame, 0, clip->frames - 1)));
}

// ---- fading and ending

void SoundSource::Step(float seconds) {
    if (IsFree()) return;
    if (fade != fadeEnd) {
        const float step = fadePerSecond * seconds;
        fade = fade < fadeEnd ? std::min(fade + step, fadeEnd) : std::max(fade - step, fadeEnd);
        SetGain();
    } else if (fade == 0) {
        // Stop(.03f) with steps of .016 seconds: the fade falls by .533 a step to .467 and 0, then
        // silence grows to .016 and .032, and the fourth step ends the sound.
        silence += seconds;
    }
    if (HasEnded() || (voice == 0 && silence > smoothed))
        End();
    else if (isPaused && silence > smoothed)
        stream ? stream->Pause() : alSourcePause(source);
}

void SoundSource::FadeTo(float level, float seconds) {
    fadeEnd = level;
    // The lower limit keeps a fade of 0 seconds from dividing by zero.
    fadePerSecond = std::abs(level - fade) / std::max(seconds, 1e-3f);
    silence = 0;
}

void SoundSource::SetGain() const { alSourcef(source, AL_GAIN, volume * fade); }

void SoundSource::Play() const {
    if (stream)
        stream->Play();
    else if (State() != AL_PLAYING)  // it would start from the beginning
        alSourcePlay(source);
}

ALint SoundSource::State() const {
    ALint state = 0;
    alGetSourcei(source, AL_SOURCE_STATE, &state);
    return state;
}

bool SoundSource::HasEnded() const { return stream ? stream->HasEnded() : State() == AL_STOPPED; }

void SoundSource::End() {
    // The stream detaches and deletes its buffers, so it goes while the source still exists. The
    // source has to stop before its buffer can be changed, and the clip is released after its
    // buffer is detached.
    stream = nullptr;
    alSourceStop(source);
    alSourcei(source, AL_BUFFER, 0);
    alSourcei(source, AL_LOOPING, 0);
    alSourcei(source, AL_SOURCE_SPATIALIZE_SOFT, AL_AUTO_SOFT);
    alSource3f(source, AL_POSITION, 0, 0, 0);
    clip = nullptr;
    voice = 0;
}

}  // namespace engine

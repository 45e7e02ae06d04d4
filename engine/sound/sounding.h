#pragma once
#include "engine/sound/mixer.h"
#include "engine/sound/sound_stream.h"

namespace engine {

/// What a voice stands for: a source of the device and the sound that it plays. When that is over it takes another one.
class Sounding {
public:
    Sounding();
    ~Sounding();
    Sounding(const Sounding&) = delete;

    /// False when the device has no more sources.
    bool IsUsable() const { return source != 0; }
    bool IsFree() const { return !clip; }

    void Begin(SoundClipPtr newClip, const PlayOptions& how, SoundFeeder& feeder, uint32_t voice);
    void Pause();
    void Resume();
    void Stop(float fadeSeconds);
    /// Goes on with its fade, and ends what is over.
    void Step(float seconds);

    /// The number of the voice that reaches it; 0 once that has stopped it.
    uint32_t VoiceNumber() const { return voice; }
    bool IsPaused() const { return isPaused; }
    bool HasEnded() const;

    void SetVolume(float newVolume);
    void SetPlace(Vec3 fromListener) const;
    float Position() const;
    void SetPosition(float seconds) const;

private:
    void End();
    void Play() const;
    void FadeTo(float level, float seconds);
    void SetGain() const;
    ALint State() const;

    ALuint source = 0;
    SoundClipPtr clip;
    std::unique_ptr<SoundStream> stream;  ///< of a long clip
    uint32_t voice = 0;
    bool isPaused = false;
    float volume = 1;
    float fade = 1, fadeEnd = 1, fadePerSecond = 0;
    float silence = 0;  ///< seconds since it has faded out
};

}  // namespace engine

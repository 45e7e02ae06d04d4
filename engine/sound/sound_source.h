#pragma once
#include "engine/sound/mixer.h"
#include "engine/sound/sound_stream.h"

namespace engine {

/// A source of the sound device and the sound that it plays, controlled by a Voice. Reused when the sound has ended.
class SoundSource {
public:
    SoundSource();
    ~SoundSource();
    SoundSource(const SoundSource&) = delete;

    /// Whether the sound device had a source left for this object.
    bool IsUsable() const { return source != 0; }
    bool IsFree() const { return !clip; }

    void Begin(SoundClipPtr newClip, const PlayOptions& how, SoundFeeder& feeder, uint32_t voice);
    void Pause();
    void Resume();
    void Stop(float fadeSeconds);
    /// Continues the fade, and frees the source when the sound has ended.
    void Step(float seconds);

    /// The number of the voice that controls it; 0 after that voice has stopped it.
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
    std::unique_ptr<SoundStream> stream;  ///< for long clips only
    uint32_t voice = 0;
    bool isPaused = false;
    float volume = 1;
    float fade = 1, fadeEnd = 1, fadePerSecond = 0;
    float silence = 0;  ///< seconds since it has faded out
};

}  // namespace engine

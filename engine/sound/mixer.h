#pragma once
#include "engine/core/session.h"
#include "engine/sound/sound_clip.h"
#include "engine/sound/voice.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// How a sound is played.
struct PlayOptions {
    float volume = 1;
    bool loops = false;
    float from = 0;    ///< where to start, in seconds
    float fadeIn = 0;  ///< seconds until it has its full volume
};

/// Plays any number of sounds at once:
///
///     Mixer& mixer = Mixer::Instance();
///     const Voice music = mixer.Play(mixer.Load("sound/dusk"), {.volume = .8f, .loops = true, .fadeIn = 2});
///     music.Stop(1);
///
/// On a machine without sound output, all sounds play silently and take the same time, by the game's clock.
class Mixer : public Tracked, public Single<Mixer> {
public:
    /// Set this to false before the mixer is created to play silently, also on machines with a sound output. For tests.
    static inline bool isHeard = true;

    Mixer();
    ~Mixer();

    /// Returns a sound by its content name. If it cannot be read, logs an error once and returns a silent, empty sound.
    SoundClipPtr Load(std::string_view contentName);
    /// Creates a sound from the bytes of a sound file.
    SoundClipPtr Decode(std::string file, std::string_view name);
    Voice Play(SoundClipPtr clip, const PlayOptions& how = {});

    /// Call this once per frame. Continues fades, and without sound output also plays all sounds silently.
    void Step();
    /// Pauses all sounds, or continues them where they were.
    void SetPaused(bool paused);
    /// The loudest moment of the last step, from 0 to 1. It is measured only while sounds play silently.
    float Loudness() const { return loudness; }

private:
    friend class Voice;
    void ForgetAll() { clips.clear(); }
    SoundSource* FreeSource();
    void PlayIntoNothing(double seconds);

    // Members may use those above them, so this order matters for their destruction.
    std::unique_ptr<class SoundDevice> device;
    std::unique_ptr<class SoundFeeder> feeder;
    std::map<std::string, SoundClipPtr> clips;
    std::vector<std::unique_ptr<SoundSource>> sources;
    double lastTime;
    float loudness = 0;
    bool isPaused = false;
};

}  // namespace engine

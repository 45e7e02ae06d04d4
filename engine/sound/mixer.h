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
    float from = 0;    ///< seconds into it
    float fadeIn = 0;  ///< seconds
};

/// Plays any number of sounds at once:
///
///     Mixer& mixer = Mixer::Instance();
///     const Voice music = mixer.Play(mixer.Load("sound/dusk"), {.volume = .8f, .loops = true, .fadeIn = 2});
///     music.Stop(1);
///
/// On a machine without sound everything goes on as if it were heard, by the game's clock.
class Mixer : public Tracked, public Single<Mixer> {
public:
    /// Off before the first sound: nothing is heard although the machine could. For tests.
    static inline bool isHeard = true;

    Mixer();
    ~Mixer();

    /// A sound that is missing or damaged is named once, and is silent and without length.
    SoundClipPtr Load(std::string_view contentName);
    /// From the bytes of a sound file.
    SoundClipPtr Decode(std::string file, std::string_view name);
    Voice Play(SoundClipPtr clip, const PlayOptions& how = {});

    /// Called once a frame.
    void Step();
    /// Everything stands still, and goes on where it was.
    void SetPaused(bool paused);
    /// The loudest moment of the last step, from 0 to 1, of what is not heard.
    float Loudness() const { return loudness; }

private:
    friend class Voice;
    void ForgetAll() { clips.clear(); }
    Sounding* FreeSounding();
    void PlayIntoNothing(double seconds);

    // In the order in which they need each other.
    std::unique_ptr<class SoundDevice> device;
    std::unique_ptr<class SoundFeeder> feeder;
    std::map<std::string, SoundClipPtr> clips;
    std::vector<std::unique_ptr<Sounding>> soundings;
    double lastTime;
    float loudness = 0;
    bool isPaused = false;
};

}  // namespace engine

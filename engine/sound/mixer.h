#pragma once
#include "engine/core/math.h"
#include "engine/core/session.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// Sound data, decoded or read piece by piece while it plays.
class SoundClip;
using SoundClipPtr = std::shared_ptr<const SoundClip>;

/// One sound that plays. The handle may be kept for ever: once it has ended, calls do nothing.
class Voice {
public:
    bool IsPlaying() const;  ///< false while it is paused
    bool IsAlive() const;
    void Pause() const;
    void Resume() const;
    /// Over for the caller at once; what is heard fades, so that it does not click.
    void Stop(float fadeSeconds = .03f) const;
    void SetVolume(float volume) const;
    /// Heard from there, the quieter the further away: to the right, up and ahead of the listener. Others are
    /// everywhere.
    void SetPlace(Vec3 fromListener) const;
    float Position() const;  ///< seconds
    void SetPosition(float seconds) const;

private:
    friend class Mixer;
    uint32_t index = 0, generation = 0;
};

/// Plays any number of sounds at once. On a machine without sound everything goes on as if it were heard, by the game's
/// clock.
class Mixer : public Single<Mixer> {
public:
    /// Off before the first sound: nothing is heard although the machine could. For tests.
    static inline bool isHeard = true;

    Mixer();
    ~Mixer();

    /// A sound that is missing or damaged is named once, and is silent and without length.
    SoundClipPtr Load(std::string_view contentName);
    static float LengthOf(const SoundClip& clip);
    Voice Play(SoundClipPtr clip, float volume = 1, bool loops = false, float fadeInSeconds = 0);

    /// Called once a frame.
    void Step();
    /// Everything stands still, and goes on where it was.
    void SetPaused(bool paused);
    /// The loudest moment of the last step, from 0 to 1, of what is not heard.
    float Loudness() const { return loudness; }

private:
    friend class Voice;
    struct Sounding;  ///< what a voice stands for
    static Sounding* Find(const Voice& voice);
    Sounding* FreeSounding();
    void Release(Sounding& sounding);

    std::shared_ptr<class SoundDevice> device;
    std::unique_ptr<class SoundFeeder> feeder;
    std::vector<std::unique_ptr<Sounding>> soundings;
    std::map<std::string, std::weak_ptr<const SoundClip>> loaded;
    std::map<std::string, SoundClipPtr> missing;
    double lastTime;
    float loudness = 0;
    bool isPaused = false;
    static inline uint32_t lastGeneration = 0;
};

}  // namespace engine

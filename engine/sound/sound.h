#pragma once
#include "engine/core/session.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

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
    void Stop() const;
    void SetVolume(float volume) const;
    void SetMuted(bool muted) const;
    float Position() const;  ///< seconds
    void SetPosition(float seconds) const;

private:
    friend class Mixer;
    uint32_t index = 0, generation = 0;
};

/// Plays any number of sounds at once. On a machine without sound everything goes on as if it were heard.
class Mixer : public Single<Mixer> {
public:
    Mixer();
    ~Mixer();

    SoundClipPtr Load(std::string_view contentName);
    static float LengthOf(const SoundClip& clip);
    Voice Play(SoundClipPtr clip, float volume = 1, bool loops = false);

    /// Called once a frame.
    void Step();
    void SetPaused(bool paused);

private:
    struct Device;
    std::unique_ptr<Device> device;
};

}  // namespace engine

#pragma once
#include "engine/sound/sound_clip.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

namespace engine {

/// The machine's sound output. Without one it plays into nothing, for as long as Pass is told.
class SoundDevice {
public:
    explicit SoundDevice(bool wantsToBeHeard);
    ~SoundDevice();
    SoundDevice(const SoundDevice&) = delete;

    bool IsHeard() const { return isHeard; }
    void SetPaused(bool paused);
    /// Gives the loudest moment of that time, from 0 to 1.
    float Pass(double seconds);

    static ALenum FormatOf(const SoundClip& clip) { return clip.channels == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16; }

private:
    ALCdevice* device = nullptr;
    ALCcontext* context = nullptr;
    bool isHeard = false;
    double notPassed = 0;  ///< less than a sample
};

/// A clip's samples in the device's memory; goes with the clip or with the device, whichever ends first.
struct SoundBuffer {
    SoundBuffer(const std::shared_ptr<SoundDevice>& device, const SoundClip& clip);
    ~SoundBuffer();
    SoundBuffer(const SoundBuffer&) = delete;

    std::weak_ptr<SoundDevice> device;
    ALuint id = 0;
};

}  // namespace engine

#pragma once
#include "engine/core/math.h"

#include <cstdint>

namespace engine {

class SoundSource;

/// A handle of a playing sound. It can be kept forever: once the sound has ended, calls do nothing.
class Voice {
public:
    bool IsPlaying() const;  ///< false while it is paused, and after its end
    bool IsAlive() const;
    void Pause() const;
    void Resume() const;
    /// Ends the voice immediately. The sound itself fades out, so that it doesn't click.
    void Stop(float fadeSeconds = .03f) const;
    void SetVolume(float volume) const;
    /// Places the sound relative to the listener: to the right, up and ahead. Sounds further away are quieter. A sound
    /// without a place is heard equally from all sides.
    void SetPlace(Vec3 fromListener) const;
    float Position() const;  ///< seconds from the beginning of the sound
    void SetPosition(float seconds) const;

private:
    friend class Mixer;
    SoundSource* Find() const;

    uint32_t number = 0;  ///< unique for each sound; 0: nothing was ever played
};

}  // namespace engine

#pragma once
#include "engine/core/math.h"

#include <cstdint>

namespace engine {

class Sounding;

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
    Sounding* Find() const;

    uint32_t number = 0;  ///< never given twice; 0: nothing ever played
};

}  // namespace engine

#pragma once
#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <optional>
#include <span>

namespace engine {

/// The machine's sound output. Without one it plays into nothing, for as long as Pass is told.
class SoundDevice {
public:
    explicit SoundDevice(bool wantsToBeHeard);
    ~SoundDevice();
    SoundDevice(const SoundDevice&) = delete;

    bool IsHeard() const { return isHeard; }
    /// Falls silent softly, and stands still a moment later.
    void SetPaused(bool paused);
    /// To be called while it is paused.
    void Rest();
    /// Gives the loudest moment of that time, from 0 to 1.
    float Pass(double seconds);

    /// Puts samples into a buffer, left and right by turns.
    static void Fill(ALuint buffer, std::span<const int16_t> samples, int rate);

private:
    ALCdevice* device = nullptr;
    ALCcontext* context = nullptr;
    bool isHeard = false;
    std::optional<double> silentSince;  ///< until it stands still
    double notPassed = 0;               ///< less than a sample
};

}  // namespace engine

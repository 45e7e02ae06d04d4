#pragma once
#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <atomic>
#include <cstdint>
#include <span>
#include <thread>

namespace engine {

/// Mixes all sources for the machine's sound output. If there is none, they play silently whenever Pass() is called.
class SoundDevice {
public:
    /// Volume factor for all sounds. Their files are quiet, as many sounds at once need room, but that seldom happens.
    static constexpr float gain = 1.8f;

    explicit SoundDevice(bool wantsToBeHeard);
    ~SoundDevice();
    SoundDevice(const SoundDevice&) = delete;

    bool IsHeard() const { return output != 0 || isOpening; }
    /// Called once per frame. Opens an output again if there was none, if it was closed during a pause, or if the
    /// desktop has removed it.
    void KeepOutput();
    /// Fades out and pauses all sounds, or continues them where they were. In a longer pause the output is closed as
    /// well, because even silence would wake the machine many times a second.
    void SetPaused(bool paused);
    /// Plays all sounds silently for this time. Returns their loudest moment, from 0 to 1.
    float Pass(double seconds);

    /// Copies samples for left and right in turn into a buffer of the device. `rate`: samples per second for each side.
    static void Fill(ALuint buffer, std::span<const int16_t> samples, int rate);

private:
    void OpenOutput();
    void CloseOutput();
    /// Called on the output's own thread, to fill `samples`.
    void Give(std::span<float> samples);
    void Mix(std::span<float> samples) const;

    ALCdevice* device = nullptr;
    ALCcontext* context = nullptr;
    std::atomic<uint32_t> output = 0;
    std::atomic<bool> isOpening = false;
    std::jthread worker;  ///< opens and closes the output, which can take a while
    int rate = 8000;
    double nextTry = 0, pause = 0;  ///< when to try again to open an output, and pause after a failed try, in seconds
    const bool wantsToBeHeard;
    double notPassed = 0;  ///< fraction of a sample that Pass() has not played yet
    std::atomic<bool> isPaused = false;
    bool isSilent = false;
};

}  // namespace engine

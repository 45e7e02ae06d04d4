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

/// Mixes all sources for the machine's sound output. Without one they play into nothing, for as long as Pass is told.
class SoundDevice {
public:
    /// Files leave room for many sounds at once, which seldom meet: all are played this much louder.
    static constexpr float gain = 1.8f;

    explicit SoundDevice(bool wantsToBeHeard);
    ~SoundDevice();
    SoundDevice(const SoundDevice&) = delete;

    bool IsHeard() const { return output != 0 || isOpening; }
    /// Called once a frame: looks for an output again when there was none, it has rested, or the desktop has taken it
    /// away.
    void KeepOutput();
    /// Everything fades out and stands still, and goes on from there. In a longer pause the output rests as well: even
    /// for silence it would wake the machine many times a second.
    void SetPaused(bool paused);
    /// Gives the loudest moment of that time, from 0 to 1.
    float Pass(double seconds);

    /// Puts samples into a buffer, left and right by turns.
    static void Fill(ALuint buffer, std::span<const int16_t> samples, int rate);

private:
    void OpenOutput();
    void CloseOutput();
    /// On the output's own thread.
    void Give(std::span<float> samples);
    void Mix(std::span<float> samples) const;

    ALCdevice* device = nullptr;
    ALCcontext* context = nullptr;
    std::atomic<uint32_t> output = 0;
    std::atomic<bool> isOpening = false;
    std::jthread worker;  ///< opens and closes the output, which may take its time
    int rate = 8000;
    double nextTry = 0, pause = 0;  ///< seconds; none after it has been heard
    const bool wantsToBeHeard;
    double notPassed = 0;  ///< less than a sample
    std::atomic<bool> isPaused = false;
    bool isSilent = false;
};

}  // namespace engine

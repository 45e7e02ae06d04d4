#include "engine/sound/sound_device.h"

#include "engine/core/clock.h"
#include "engine/core/console.h"

#include <algorithm>
#include <array>
#include <cstdlib>

namespace engine {

namespace {
constexpr int silentRate = 8000;
constexpr double heardOut = .2;  ///< seconds after which nothing is under way to the loudspeaker any more
}  // namespace

SoundDevice::SoundDevice(bool wantsToBeHeard) {
    if (wantsToBeHeard) device = alcOpenDevice(nullptr);
    isHeard = device != nullptr;
    if (!device) device = alcLoopbackOpenDeviceSOFT(nullptr);
    // Headphones get the sounds as they were made, not those of a room.
    const ALCint plain[] = {ALC_HRTF_SOFT, ALC_FALSE, 0};
    const ALCint intoNothing[] = {
        ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_SHORT_SOFT, ALC_FREQUENCY, silentRate, 0};
    context = alcCreateContext(device, isHeard ? plain : intoNothing);
    if (!context) Console::Error("no sound: the device takes no context");
    alcMakeContextCurrent(context);
}

SoundDevice::~SoundDevice() {
    alcMakeContextCurrent(nullptr);
    if (context) alcDestroyContext(context);
    if (device) alcCloseDevice(device);
}

void SoundDevice::SetPaused(bool paused) {
    if (!isHeard) return;
    alListenerf(AL_GAIN, paused ? 0 : 1);
    silentSince.reset();
    if (paused)
        silentSince = Clock::SteadyTime();
    else
        alcDeviceResumeSOFT(device);
}

void SoundDevice::Rest() {
    if (!silentSince || Clock::SteadyTime() < *silentSince + heardOut) return;
    silentSince.reset();
    alcDevicePauseSOFT(device);
}

float SoundDevice::Pass(double seconds) {
    constexpr int most = 512;
    std::array<int16_t, 2 * most> samples;
    int loudest = 0;
    notPassed += seconds * silentRate;
    while (notPassed >= 1) {
        const int frames = int(std::min(notPassed, double(most)));
        alcRenderSamplesSOFT(device, samples.data(), frames);
        for (const int16_t sample : std::span(samples).first(size_t(frames) * 2))
            loudest = std::max(loudest, std::abs(int(sample)));
        notPassed -= frames;
    }
    return float(loudest) / 32768;
}

void SoundDevice::Fill(ALuint buffer, std::span<const int16_t> samples, int rate) {
    alBufferData(buffer, AL_FORMAT_STEREO16, samples.data(), ALsizei(samples.size_bytes()), rate);
}

}  // namespace engine

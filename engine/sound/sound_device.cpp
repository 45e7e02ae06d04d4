#include "engine/sound/sound_device.h"

#include "engine/core/console.h"

#include <algorithm>
#include <array>
#include <cstdlib>

namespace engine {

namespace {
constexpr int silentRate = 8000;
}

SoundDevice::SoundDevice(bool wantsToBeHeard) {
    if (wantsToBeHeard) device = alcOpenDevice(nullptr);
    isHeard = device != nullptr;
    if (!device) device = alcLoopbackOpenDeviceSOFT(nullptr);
    const ALCint intoNothing[] = {
        ALC_FORMAT_CHANNELS_SOFT, ALC_MONO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_SHORT_SOFT, ALC_FREQUENCY, silentRate, 0};
    context = alcCreateContext(device, isHeard ? nullptr : intoNothing);
    if (!context) Console::Error("no sound: the device takes no context");
    alcMakeContextCurrent(context);
}

SoundDevice::~SoundDevice() {
    alcMakeContextCurrent(nullptr);
    if (context) alcDestroyContext(context);
    if (device) alcCloseDevice(device);
}

void SoundDevice::SetPaused(bool paused) {
    if (isHeard) paused ? alcDevicePauseSOFT(device) : alcDeviceResumeSOFT(device);
}

float SoundDevice::Pass(double seconds) {
    std::array<int16_t, 1024> samples;
    int loudest = 0;
    notPassed += seconds * silentRate;
    while (notPassed >= 1) {
        const int count = int(std::min(notPassed, double(samples.size())));
        alcRenderSamplesSOFT(device, samples.data(), count);
        for (int i = 0; i < count; ++i) loudest = std::max(loudest, std::abs(int(samples[size_t(i)])));
        notPassed -= count;
    }
    return float(loudest) / 32768;
}

SoundBuffer::SoundBuffer(const std::shared_ptr<SoundDevice>& device, const SoundClip& clip) : device(device) {
    alGenBuffers(1, &id);
    alBufferData(id, SoundDevice::FormatOf(clip), clip.samples.data(), ALsizei(clip.samples.size() * sizeof(int16_t)),
                 clip.rate);
}

SoundBuffer::~SoundBuffer() {
    if (!device.expired()) alDeleteBuffers(1, &id);
}

}  // namespace engine

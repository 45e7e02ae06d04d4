#include "engine/sound/sound_device.h"

#include "engine/core/console.h"

#include <SDL.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

namespace engine {

SoundDevice::SoundDevice(bool wantsToBeHeard) : device(alcLoopbackOpenDeviceSOFT(nullptr)) {
    if (wantsToBeHeard) OpenOutput();
    const ALCint format[] = {ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT,
                             ALC_FLOAT_SOFT,           ALC_FREQUENCY,   rate,
                             ALC_OUTPUT_LIMITER_SOFT,  ALC_TRUE,        0};
    context = alcCreateContext(device, format);
    if (!context) Console::Error("no sound: the mixer does not start");
    alcMakeContextCurrent(context);
    alListenerf(AL_GAIN, gain);
    if (output) SDL_PauseAudioDevice(output, 0);
}

SoundDevice::~SoundDevice() {
    if (output) {
        SDL_CloseAudioDevice(output);
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }
    alcMakeContextCurrent(nullptr);
    if (context) alcDestroyContext(context);
    if (device) alcCloseDevice(device);
}

/// The mixing library has outputs of its own, but they keep a tap waiting for its sound.
void SoundDevice::OpenOutput() {
    SDL_AudioSpec wanted{}, given{};
    wanted.freq = 48000;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 1024;
    wanted.userdata = this;
    wanted.callback = [](void* self, uint8_t* room, int bytes) {
        static_cast<SoundDevice*>(self)->Give({reinterpret_cast<float*>(room), size_t(bytes) / sizeof(float)});
    };
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0)
        output = SDL_OpenAudioDevice(nullptr, 0, &wanted, &given, SDL_AUDIO_ALLOW_FREQUENCY_CHANGE);
    if (output)
        rate = given.freq;
    else
        Console::Warning("nothing will be heard: {}", SDL_GetError());
}

void SoundDevice::Give(std::span<float> samples) {
    const bool wasSilent = std::exchange(isSilent, isPaused);
    if (wasSilent && isSilent) {
        std::ranges::fill(samples, 0.f);
        return;
    }
    Mix(samples);
    if (wasSilent == isSilent) return;
    for (size_t i = 0; i < samples.size(); ++i) {
        const float share = float(i) / float(samples.size());
        samples[i] *= isSilent ? 1 - share : share;
    }
}

void SoundDevice::Mix(std::span<float> samples) const {
    alcRenderSamplesSOFT(device, samples.data(), ALCsizei(samples.size() / 2));
}

float SoundDevice::Pass(double seconds) {
    std::array<float, 1024> room;
    float loudest = 0;
    notPassed += seconds * rate;
    while (notPassed >= 1) {
        const size_t frames = std::min(size_t(notPassed), room.size() / 2);
        const std::span samples = std::span(room).first(frames * 2);
        Mix(samples);
        for (const float sample : samples) loudest = std::max(loudest, std::abs(sample));
        notPassed -= double(frames);
    }
    return loudest;
}

void SoundDevice::Fill(ALuint buffer, std::span<const int16_t> samples, int rate) {
    alBufferData(buffer, AL_FORMAT_STEREO16, samples.data(), ALsizei(samples.size_bytes()), rate);
}

}  // namespace engine

#include "engine/sound/sound_device.h"

#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/platform/side_thread.h"

#include <SDL.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>
#include <condition_variable>
#include <cstdlib>
#include <mutex>
#include <string>
#include <utility>

namespace engine {

namespace {
constexpr auto longPause = std::chrono::seconds(1);

/// Opens the mixing library without any of its own outputs, because they delay the sound of a tap. Without this
/// setting, the library would still look for them and load what they need.
ALCdevice* OpenMixer() {
    constexpr const char* outputs = "ALSOFT_DRIVERS";
    const char* const set = std::getenv(outputs);
    const std::string usual = set ? set : "";
    setenv(outputs, "null", 1);
    ALCdevice* device = alcLoopbackOpenDeviceSOFT(nullptr);
    set ? setenv(outputs, usual.c_str(), 1) : unsetenv(outputs);  // restored for programs that are started from here
    return device;
}

std::array<ALCint, 9> MixedAt(int rate) {
    return {ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT,
            ALC_FLOAT_SOFT,           ALC_FREQUENCY,   rate,
            ALC_OUTPUT_LIMITER_SOFT,  ALC_TRUE,        0};
}
}  // namespace

SoundDevice::SoundDevice(bool wantsToBeHeard) : device(OpenMixer()), wantsToBeHeard(wantsToBeHeard) {
    if (wantsToBeHeard) OpenOutput();
    context = alcCreateContext(device, MixedAt(rate).data());
    if (!context) Console::Error("there is no sound, because the mixer cannot start");
    alcMakeContextCurrent(context);
    alListenerf(AL_GAIN, gain);
    if (output)
        SDL_PauseAudioDevice(output, 0);
    else if (wantsToBeHeard)
        worker = std::jthread([this] { CloseOutput(); });  // otherwise SDL would keep looking for an output
}

SoundDevice::~SoundDevice() {
    worker = {};
    CloseOutput();
    alcMakeContextCurrent(nullptr);
    if (context) alcDestroyContext(context);
    if (device) alcCloseDevice(device);
}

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
    // After a failed attempt, this looks for a device first: opening a missing one makes drivers write many lines.
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && (pause == 0 || SDL_GetNumAudioDevices(0) != 0))
        output = SDL_OpenAudioDevice(nullptr, 0, &wanted, &given, SDL_AUDIO_ALLOW_FREQUENCY_CHANGE);
    const double lastPause = std::exchange(pause, output ? 0 : std::clamp(pause * 2, 1., 60.));
    if (!output) {
        if (lastPause == 0)
            Console::Warning("there is no sound until an output device can be opened: {}", SDL_GetError());
        return;
    }
    if (std::exchange(rate, given.freq) != given.freq && context) alcResetDeviceSOFT(device, MixedAt(rate).data());
    // Keeps using the same driver. Another one could take the sound card away from a sound server that is restarting.
    SDL_SetHint(SDL_HINT_AUDIODRIVER, SDL_GetCurrentAudioDriver());
}

void SoundDevice::CloseOutput() {
    if (const uint32_t old = output.exchange(0)) SDL_CloseAudioDevice(old);
    if (SDL_WasInit(SDL_INIT_AUDIO)) SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

void SoundDevice::KeepOutput() {
    if (!wantsToBeHeard || isOpening || (output && SDL_GetAudioDeviceStatus(output) != SDL_AUDIO_STOPPED)) return;
    const double now = Clock::SteadyTime();
    if (now < nextTry) return;
    isOpening = true;
    worker = StartSideThread([this, now, before = std::move(worker)]() mutable {
        before = {};  // waits for the previous worker here, so that no frame has to
        // The connection to the sound server is lost as well. Only a new one finds a server that has restarted.
        CloseOutput();
        OpenOutput();
        if (output)
            SDL_PauseAudioDevice(output, 0);
        else
            CloseOutput();
        nextTry = now + pause;
        isOpening = false;
    });
    if (!worker.joinable()) isOpening = false;
}

void SoundDevice::SetPaused(bool paused) {
    isPaused = paused;
    worker.request_stop();
    if (!paused || !wantsToBeHeard) return;
    worker = StartSideThread([this, before = std::move(worker)](const std::stop_token& end) mutable {
        before = {};
        std::mutex mutex;
        std::unique_lock lock(mutex);
        std::condition_variable_any().wait_for(lock, end, longPause, [] { return false; });
        if (!end.stop_requested()) CloseOutput();
    });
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

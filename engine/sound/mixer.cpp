#include "engine/sound/mixer.h"

#include "engine/content/content.h"
#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/core/text.h"
#include "engine/sound/sound_stream.h"

#include <algorithm>

namespace engine {

namespace {
constexpr float softEdge = .03f;    ///< seconds; shorter ones click
constexpr double longestStep = 10;  ///< of a device that is not heard
}  // namespace

struct Mixer::Sounding {
    uint32_t generation = 0;  ///< 0 once the caller has stopped it
    ALuint source = 0;
    SoundClipPtr clip;
    std::unique_ptr<SoundStream> stream;
    bool isUsed = false, isPaused = false;
    float volume = 1;
    float fade = 1, fadeEnd = 1, fadePerSecond = 0;

    void FadeTo(float end, float seconds) {
        fadeEnd = end;
        if (seconds <= 0) fade = end;
        fadePerSecond = seconds > 0 ? std::abs(end - fade) / seconds : 0;
        SetGain();
    }
    void Fade(float seconds) {
        if (fade == fadeEnd) return;
        const float step = fadePerSecond * seconds;
        fade = fade < fadeEnd ? std::min(fade + step, fadeEnd) : std::max(fade - step, fadeEnd);
        SetGain();
    }
    void SetGain() const { alSourcef(source, AL_GAIN, volume * fade); }

    ALint State() const {
        ALint state = 0;
        alGetSourcei(source, AL_SOURCE_STATE, &state);
        return state;
    }
    void Play() const {
        if (stream)
            stream->Play();
        else if (State() != AL_PLAYING)  // it would begin anew
            alSourcePlay(source);
    }
    void Halt() const { stream ? stream->Pause() : alSourcePause(source); }
    bool HasEnded() const { return stream ? stream->HasEnded() : State() == AL_STOPPED; }
};

Mixer::Mixer() : device(std::make_shared<SoundDevice>(isHeard)), lastTime(Clock::SteadyTime()) {
    if (device->IsHeard()) feeder = std::make_unique<SoundFeeder>();
}

Mixer::~Mixer() {
    for (const auto& each : soundings) {
        if (each->isUsed) Release(*each);
        alDeleteSources(1, &each->source);
    }
}

SoundClipPtr Mixer::Load(std::string_view contentName) {
    const std::string name = ToLower(contentName);
    if (const auto found = missing.find(name); found != missing.end()) return found->second;
    if (SoundClipPtr clip = loaded[name].lock()) return clip;

    const std::optional<std::string_view> bytes = Content::Instance().Require(contentName);
    SoundClipPtr clip = bytes ? SoundClip::FromBytes(std::string(*bytes), contentName) : std::make_shared<SoundClip>();
    if (clip->frames == 0)
        missing[name] = clip;
    else
        loaded[name] = clip;
    return clip;
}

float Mixer::LengthOf(const SoundClip& clip) { return clip.Seconds(); }

Voice Mixer::Play(SoundClipPtr clip, float volume, bool loops, float fadeInSeconds) {
    Voice voice;
    Sounding* sounding = clip && clip->frames > 0 ? FreeSounding() : nullptr;
    if (!sounding) return voice;
    sounding->clip = std::move(clip);
    sounding->isUsed = true;
    sounding->isPaused = false;
    sounding->volume = volume;
    sounding->fade = fadeInSeconds > 0 ? 0 : 1;
    sounding->FadeTo(1, fadeInSeconds);
    if (sounding->clip->IsStreamed()) {
        sounding->stream = std::make_unique<SoundStream>(sounding->clip, sounding->source, loops);
        if (feeder) feeder->Add(*sounding->stream);
    } else {
        auto& buffer = sounding->clip->buffer;
        if (!buffer || buffer->device.lock() != device) buffer = std::make_shared<SoundBuffer>(device, *sounding->clip);
        alSourcei(sounding->source, AL_BUFFER, ALint(buffer->id));
        alSourcei(sounding->source, AL_LOOPING, loops);
    }
    sounding->Play();
    sounding->generation = ++lastGeneration;
    voice.generation = sounding->generation;
    voice.index = uint32_t(std::ranges::find(soundings, sounding, &std::unique_ptr<Sounding>::get) - soundings.begin());
    return voice;
}

Mixer::Sounding* Mixer::FreeSounding() {
    for (const auto& each : soundings)
        if (!each->isUsed) return each.get();
    auto made = std::make_unique<Sounding>();
    alGetError();
    alGenSources(1, &made->source);
    if (alGetError() != AL_NO_ERROR) {
        Console::Warning("{} sounds play already; one more is left out", soundings.size());
        return nullptr;
    }
    alSourcei(made->source, AL_SOURCE_RELATIVE, AL_TRUE);
    soundings.push_back(std::move(made));
    return soundings.back().get();
}

void Mixer::Release(Sounding& sounding) {
    if (sounding.stream && feeder) feeder->Remove(*sounding.stream);
    alSourceStop(sounding.source);
    sounding.stream = nullptr;
    alSourcei(sounding.source, AL_BUFFER, 0);
    alSourcei(sounding.source, AL_LOOPING, 0);
    alSourcei(sounding.source, AL_SOURCE_SPATIALIZE_SOFT, AL_AUTO_SOFT);
    alSource3f(sounding.source, AL_POSITION, 0, 0, 0);
    sounding.clip = nullptr;
    sounding.isUsed = false;
    sounding.generation = 0;
}

void Mixer::Step() {
    const double now = Clock::SteadyTime();
    double passed = std::clamp(now - std::exchange(lastTime, now), 0., longestStep);
    if (isPaused) return;
    for (const auto& each : soundings)
        if (each->isUsed) each->Fade(float(passed));
    loudness = 0;
    while (!device->IsHeard() && passed > 0) {
        const double slice = std::min(passed, .25);  // no longer than a stream reads ahead
        loudness = std::max(loudness, device->Pass(slice));
        for (const auto& each : soundings)
            if (each->stream) each->stream->Feed();
        passed -= slice;
    }
    for (const auto& each : soundings) {
        if (!each->isUsed) continue;
        const bool isSilent = each->fade == 0 && each->fadeEnd == 0;
        if ((isSilent && each->generation == 0) || each->HasEnded())
            Release(*each);
        else if (isSilent && each->isPaused)
            each->Halt();
    }
}

void Mixer::SetPaused(bool paused) {
    if (std::exchange(isPaused, paused) == paused) return;
    device->SetPaused(paused);
    lastTime = Clock::SteadyTime();
}

Mixer::Sounding* Mixer::Find(const Voice& voice) {
    if (voice.generation == 0) return nullptr;  // nothing ever played: no reason to open the device
    const auto& soundings = Instance().soundings;
    if (voice.index >= soundings.size()) return nullptr;
    Sounding& sounding = *soundings[voice.index];
    return sounding.generation == voice.generation && (sounding.isPaused || !sounding.HasEnded()) ? &sounding : nullptr;
}

bool Voice::IsAlive() const { return Mixer::Find(*this); }

bool Voice::IsPlaying() const {
    const Mixer::Sounding* sounding = Mixer::Find(*this);
    return sounding && !sounding->isPaused;
}

void Voice::Pause() const {
    Mixer::Sounding* sounding = Mixer::Find(*this);
    if (!sounding || sounding->isPaused) return;
    sounding->isPaused = true;
    sounding->FadeTo(0, softEdge);
}

void Voice::Resume() const {
    Mixer::Sounding* sounding = Mixer::Find(*this);
    if (!sounding || !sounding->isPaused) return;
    sounding->isPaused = false;
    sounding->Play();
    sounding->FadeTo(1, softEdge);
}

void Voice::Stop(float fadeSeconds) const {
    Mixer::Sounding* sounding = Mixer::Find(*this);
    if (!sounding) return;
    sounding->generation = 0;
    sounding->FadeTo(0, sounding->isPaused ? 0 : fadeSeconds);
}

void Voice::SetVolume(float volume) const {
    Mixer::Sounding* sounding = Mixer::Find(*this);
    if (!sounding) return;
    sounding->volume = volume;
    sounding->SetGain();
}

void Voice::SetPlace(Vec3 fromListener) const {
    const Mixer::Sounding* sounding = Mixer::Find(*this);
    if (!sounding) return;
    alSourcei(sounding->source, AL_SOURCE_SPATIALIZE_SOFT, AL_TRUE);  // those with two channels too
    alSource3f(sounding->source, AL_POSITION, fromListener.x, fromListener.y, -fromListener.z);
}

float Voice::Position() const {
    const Mixer::Sounding* sounding = Mixer::Find(*this);
    if (!sounding) return 0;
    if (sounding->stream) return sounding->stream->Position();
    ALfloat seconds = 0;
    alGetSourcef(sounding->source, AL_SEC_OFFSET, &seconds);
    return seconds;
}

void Voice::SetPosition(float seconds) const {
    const Mixer::Sounding* sounding = Mixer::Find(*this);
    if (!sounding) return;
    if (sounding->stream) return sounding->stream->SetPosition(seconds);
    const int64_t frame = int64_t(double(seconds) * sounding->clip->rate);
    alSourcei(sounding->source, AL_SAMPLE_OFFSET, ALint(std::clamp<int64_t>(frame, 0, sounding->clip->frames - 1)));
}

}  // namespace engine

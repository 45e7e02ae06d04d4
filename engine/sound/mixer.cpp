/*
 * Shares decoded clips by name and plays each sound on a source of its own, reusing sources that
 * are free. Step() passes the elapsed time to the sources, and if the device is not heard, it also
 * pulls the sound through the mixer itself.
 */
#include "engine/sound/mixer.h"

#include "engine/content/content.h"
#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/core/strings.h"
#include "engine/sound/sound_source.h"

#include <algorithm>

namespace engine {

namespace {
constexpr double longestStep = 10;  ///< seconds that a single step plays silently at most
constexpr double slice = .25;       ///< seconds; no longer than streams read ahead
}  // namespace

Mixer::Mixer()
    : device(std::make_unique<SoundDevice>(isHeard)),
      feeder(std::make_unique<SoundFeeder>(isHeard)),
      lastTime(Clock::SteadyTime()) {
    // Empties the cache when content changes, so that the next Load() reads the new files.
    Content::Changed().Add(Bind<&Mixer::ForgetAll>(this));
}

// Defined here because the header only declares the device and feeder, and unique_ptr needs their
// full types to delete them.
Mixer::~Mixer() = default;

SoundClipPtr Mixer::Load(std::string_view contentName) {
    // The reference fills the cache entry below. Failures are stored as empty clips, so they are
    // not read again.
    SoundClipPtr& clip = clips[ToLower(contentName)];
    if (clip) return clip;
    const std::optional<std::string_view> file = Content::Instance().Require(contentName);
    return clip = file ? Decode(std::string(*file), contentName) : std::make_shared<SoundClip>();
}

SoundClipPtr Mixer::Decode(std::string file, std::string_view name) {
    return std::make_shared<SoundClip>(std::move(file), name);
}

Voice Mixer::Play(SoundClipPtr clip, const PlayOptions& how) {
    // Counting starts at 1. The source gets the same number as the voice.
    static uint32_t lastNumber = 0;
    Voice voice;
    SoundSource* source = clip && clip->frames > 0 ? FreeSource() : nullptr;
    if (!source) return voice;
    voice.number = ++lastNumber;
    source->Begin(std::move(clip), how, *feeder, voice.number);
    return voice;
}

SoundSource* Mixer::FreeSource() {
    for (const auto& each : sources)
        if (each->IsFree()) return each.get();
    auto made = std::make_unique<SoundSource>();
    if (!made->IsUsable()) {
        Console::Warning("{} sounds are already playing, so another one is skipped", sources.size());
        return nullptr;
    }
    return sources.emplace_back(std::move(made)).get();
}

void Mixer::Step() {
    const double now = Clock::SteadyTime();
    const double passed = now - std::exchange(lastTime, now);
    if (isPaused) return;
    device->KeepOutput();
    if (!device->IsHeard()) PlayIntoNothing(std::clamp(passed, 0., longestStep));
    for (const auto& each : sources) each->Step(float(passed));
}

void Mixer::PlayIntoNothing(double seconds) {
    // Feeds streams after each slice, before they can run dry: .6 seconds pass as .25, .25 and .1.
    for (loudness = 0; seconds > 0; seconds -= slice) {
        loudness = std::max(loudness, device->Pass(std::min(seconds, slice)));
        feeder->Feed();
    }
}

void Mixer::SetPaused(bool paused) {
    if (std::exchange(isPaused, paused) == paused) return;
    device->SetPaused(paused);
    feeder->SetPaused(paused);
    // Keeps the time of the pause out of the next step.
    lastTime = Clock::SteadyTime();
}

}  // namespace engine

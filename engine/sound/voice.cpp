/*
 * Passes each call on a handle to the source that plays its sound. Find() looks the source up anew
 * by its number, so a handle holds no pointer that could reach another sound when the source is
 * reused.
 */
#include "engine/sound/voice.h"

#include "engine/sound/sound_source.h"

namespace engine {

/// Returns nullptr once the sound has ended. A voice that never played anything doesn't open the sound device.
SoundSource* Voice::Find() const {
    if (number == 0) return nullptr;
    // A source whose voice has stopped it has number 0 and is no longer found, though it may still
    // be fading out.
    for (const auto& each : Mixer::Instance().sources)
        if (each->VoiceNumber() == number) return each->IsPaused() || !each->HasEnded() ? each.get() : nullptr;
    return nullptr;
}

bool Voice::IsAlive() const { return Find(); }

bool Voice::IsPlaying() const {
    const SoundSource* source = Find();
    return source && !source->IsPaused();
}

void Voice::Pause() const {
    if (SoundSource* source = Find(); source && !source->IsPaused()) source->Pause();
}

void Voice::Resume() const {
    // Without the check, resuming a playing sound would shorten its fade-in to .03 seconds.
    if (SoundSource* source = Find(); source && source->IsPaused()) source->Resume();
}

void Voice::Stop(float fadeSeconds) const {
    if (SoundSource* source = Find()) source->Stop(fadeSeconds);
}

void Voice::SetVolume(float volume) const {
    if (SoundSource* source = Find()) source->SetVolume(volume);
}

void Voice::SetPlace(Vec3 fromListener) const {
    if (const SoundSource* source = Find()) source->SetPlace(fromListener);
}

float Voice::Position() const {
    const SoundSource* source = Find();
    return source ? source->Position() : 0;
}

void Voice::SetPosition(float seconds) const {
    if (const SoundSource* source = Find()) source->SetPosition(seconds);
}

}  // namespace engine

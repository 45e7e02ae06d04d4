#include "engine/sound/voice.h"

#include "engine/sound/sounding.h"

namespace engine {

/// Returns nullptr once the sound has ended. A voice that never played anything doesn't open the sound device.
Sounding* Voice::Find() const {
    if (number == 0) return nullptr;
    for (const auto& each : Mixer::Instance().soundings)
        if (each->VoiceNumber() == number) return each->IsPaused() || !each->HasEnded() ? each.get() : nullptr;
    return nullptr;
}

bool Voice::IsAlive() const { return Find(); }

bool Voice::IsPlaying() const {
    const Sounding* sounding = Find();
    return sounding && !sounding->IsPaused();
}

void Voice::Pause() const {
    if (Sounding* sounding = Find(); sounding && !sounding->IsPaused()) sounding->Pause();
}

void Voice::Resume() const {
    if (Sounding* sounding = Find(); sounding && sounding->IsPaused()) sounding->Resume();
}

void Voice::Stop(float fadeSeconds) const {
    if (Sounding* sounding = Find()) sounding->Stop(fadeSeconds);
}

void Voice::SetVolume(float volume) const {
    if (Sounding* sounding = Find()) sounding->SetVolume(volume);
}

void Voice::SetPlace(Vec3 fromListener) const {
    if (const Sounding* sounding = Find()) sounding->SetPlace(fromListener);
}

float Voice::Position() const {
    const Sounding* sounding = Find();
    return sounding ? sounding->Position() : 0;
}

void Voice::SetPosition(float seconds) const {
    if (const Sounding* sounding = Find()) sounding->SetPosition(seconds);
}

}  // namespace engine

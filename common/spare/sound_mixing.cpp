/*
 * Limits overlapping copies of a sound by remembering when each began and forgetting those older
 * than mixTime.
 */
#include "common/spare/sound_mixing.h"

#include "engine/core/task.h"
#include "engine/sound/mixer.h"
#include "framework/settings/global_data.h"

namespace common {

bool SoundMixing::PlaySound() {
    const double now = Frame::Current().time;
    std::erase_if(begun, [&](double start) { return now - start >= mixTime; });
    if (int(begun.size()) >= most) return false;
    begun.push_back(now);
    Mixer& mixer = Mixer::Instance();
    // With the volume at 0 nothing is played, but the call still takes a place and returns true.
    if (const float volume = GlobalData::SoundGameVolume.Get(); volume > 0)
        mixer.Play(mixer.Load(sound), {.volume = volume});
    return true;
}

}  // namespace common

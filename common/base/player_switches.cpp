#include "common/base/player_switches.h"

#include "engine/ui/pointer.h"
#include "framework/data/data_manager_pool.h"
#include "framework/settings/global_data.h"
#include "framework/sound/audio_manager.h"
#include "sdk/tools/sdk_tool_manager.h"

namespace common {

namespace {
/// Lets the player tap the switch again at once. The half that has just appeared may be a button of its own, on which a
/// quick second tap would otherwise be ignored.
void ExpectNextTap() { PointerEvents::Instance().Look(); }
}  // namespace

bool SoundSwitch::IsOn() {
    constexpr float audible = .01f;
    return GlobalData::SoundGameVolume.Get() >= audible;
}

void SoundSwitch::Turn() {
    AudioManager::SetGameVolume(IsOn() ? 0 : 1);
    ExpectNextTap();
}

bool VibrationSwitch::IsOn() { return GlobalData::Vibration.Get() != 0; }

void VibrationSwitch::Turn() {
    constexpr int milliseconds = 100, strength = 1;
    GlobalData::Vibration.Set(!IsOn());
    DataManagerPool::Instance().SaveSoon();
    SDKToolManager::Instance().VibrateStatic_Override(milliseconds, strength);
    ExpectNextTap();
}

}  // namespace common

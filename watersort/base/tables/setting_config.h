#pragma once
#include "common/base/single_class.h"
#include "watersort/base/tables/setting_fields.h"

namespace watersort {

struct KeptSetting : SingleClass<KeptSetting> {
    SettingConfig values;
};
/// The game's values: unlock levels, times, prices, events, motion. Each is a line in
/// content/watersort/tables/settings.txt, and known here after `make` beside it has run: `Setting().reliveStepCoinNum`.
inline SettingConfig& Setting() { return KeptSetting::Instance().values; }

}  // namespace watersort

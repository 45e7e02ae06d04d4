#pragma once
#include "common/tables/record.h"
#include "watersort/base/tables/setting_fields.h"

namespace watersort {

/// The settings of the game: unlock levels, times, prices, events, motion. To add one, write a line in
/// content/watersort/tables/settings.txt and run `make` beside it. Then code can read it:
/// `Setting().reliveStepCoinNum`.
inline SettingConfig& Setting() { return RecordOf<SettingConfig>(); }

}  // namespace watersort

#pragma once
#include "common/tables/record.h"
#include "watersort/base/tables/setting_fields.h"

namespace watersort {

/// The game's values: unlock levels, times, prices, events, motion. Each is a line in
/// content/watersort/tables/settings.txt, and known here after `make` beside it has run: `Setting().reliveStepCoinNum`.
inline SettingConfig& Setting() { return RecordOf<SettingConfig>(); }

}  // namespace watersort

#pragma once
#include "watersort/base/tables/setting_config.h"

#include <string>

namespace watersort {

/// Activities besides levels. Reports contain the numbers, so don't reuse that of a removed activity.
enum class ActivityLevelType {
    RaceLevel = 0,
    TreasureBoxLevel = 1,
    GiftLevel = 2,
    NewYearActivity = 3,
    ValentineActivity = 4,
    ArchiActivity = 5,
    ChampionshipLevel = 6,
    NTreasureBoxLevel = 7,
    SpecialGift = 8,
    DeadReplay = 9,
    H5GameGuidance = 10,
    EnterH5GameByGuide = 11,
    EnterH5Game = 12,
    OnlineTimeActivity = 13,
};

/// Returns the name of an activity in reports, or an empty string if it has none.
std::string ActivityTypeToStr(ActivityLevelType type, const SettingConfig& setting);
/// Sets which setting contains the name of an activity. Called by the code of the activity.
void NameActivity(ActivityLevelType type, std::string SettingConfig::* name);

}  // namespace watersort

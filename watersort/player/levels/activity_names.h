#pragma once
#include "watersort/base/tables/setting_config.h"

#include <string>

namespace watersort {

/// What players can take part in besides levels. Reports hold the numbers: that of one that is gone stays free.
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

/// The name under which reports know an activity; empty for one that has none.
std::string ActivityTypeToStr(ActivityLevelType type, const SettingConfig& setting);
/// Whoever has the activity says which of the settings that is.
void NameActivity(ActivityLevelType type, std::string SettingConfig::* name);

}  // namespace watersort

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
inline std::string ActivityTypeToStr(ActivityLevelType type, const SettingConfig& setting) {
    switch (type) {
        case ActivityLevelType::RaceLevel: return setting.RaceLvActivityName;
        case ActivityLevelType::TreasureBoxLevel:
        case ActivityLevelType::NTreasureBoxLevel: return setting.TresureActivityName;
        case ActivityLevelType::GiftLevel: return "";
        case ActivityLevelType::NewYearActivity: return setting.NewYearActivityName;
        case ActivityLevelType::ValentineActivity: return setting.ValentineActivityName;
        case ActivityLevelType::ArchiActivity: return setting.ArchiActivityName;
        case ActivityLevelType::ChampionshipLevel: return setting.ChampionshipName;
        case ActivityLevelType::SpecialGift: return setting.SpecialGiftName;
        case ActivityLevelType::DeadReplay: return setting.DeadReplayName;
        case ActivityLevelType::H5GameGuidance: return setting.H5GameGuidance;
        case ActivityLevelType::EnterH5GameByGuide: return setting.EnterH5GameByGuide;
        case ActivityLevelType::EnterH5Game: return setting.EnterH5Game;
        case ActivityLevelType::OnlineTimeActivity: return setting.TimeLimitedActivityName;
    }
    return "";
}

}  // namespace watersort

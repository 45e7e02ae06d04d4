#pragma once
#include "watersort/base/tables/setting_config.h"

#include <iterator>
#include <string>

namespace watersort {

/// What players can take part in besides levels, by the numbers that reports use.
enum class ActivityLevelType {
    RaceLevel,
    TreasureBoxLevel,
    GiftLevel,
    NewYearActivity,
    ValentineActivity,
    ArchiActivity,
    ChampionshipLevel,
    NTreasureBoxLevel,
    SpecialGift,
    DeadReplay,
    H5GameGuidance,
    EnterH5GameByGuide,
    EnterH5Game,
    OnlineTimeActivity,
};

/// The name under which reports know an activity; empty for one that has none.
inline std::string ActivityTypeToStr(ActivityLevelType type, const SettingConfig& setting) {
    static constexpr std::string SettingConfig::* names[] = {
        &SettingConfig::RaceLvActivityName,
        &SettingConfig::TresureActivityName,
        nullptr,
        &SettingConfig::NewYearActivityName,
        &SettingConfig::ValentineActivityName,
        &SettingConfig::ArchiActivityName,
        &SettingConfig::ChampionshipName,
        &SettingConfig::TresureActivityName,
        &SettingConfig::SpecialGiftName,
        &SettingConfig::DeadReplayName,
        &SettingConfig::H5GameGuidance,
        &SettingConfig::EnterH5GameByGuide,
        &SettingConfig::EnterH5Game,
        &SettingConfig::TimeLimitedActivityName,
    };
    const auto place = size_t(type);
    return place < std::size(names) && names[place] ? setting.*names[place] : std::string();
}

}  // namespace watersort

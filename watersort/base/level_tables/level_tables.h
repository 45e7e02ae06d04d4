#pragma once
#include "engine/core/enum_names.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// The tables of levels, each named after its file. The first twelve are editions of the numbered path.
enum class LevelConfigType {
    DefaultLevel,
    LevelAConfig,
    LevelBConfig,
    LevelCConfig,
    LevelDConfig,
    LevelDSConfig,
    LevelD1Config,
    LevelD2Config,
    LevelD3Config,
    LevelEConfig,
    LevelFConfig,
    LevelGConfig,
    LevelHConfig,
    LevelChallConfig,
    LevelEndlessConfig_NoLimt,
    LevelEndlessConfig_Limt,
    OnlineLevelConfig,
    TrophyLevelConfig,
    EndgameLevelConfig,
    StickLevelConfig,
    LipstickLevelConfig,
};

constexpr NameTable<LevelConfigType, 20> NamesOf(LevelConfigType) {
    using enum LevelConfigType;
    return {{{LevelAConfig, "LevelAConfig"},
             {LevelBConfig, "LevelBConfig"},
             {LevelCConfig, "LevelCConfig"},
             {LevelDConfig, "LevelDConfig"},
             {LevelDSConfig, "LevelDSConfig"},
             {LevelD1Config, "LevelD1Config"},
             {LevelD2Config, "LevelD2Config"},
             {LevelD3Config, "LevelD3Config"},
             {LevelEConfig, "LevelEConfig"},
             {LevelFConfig, "LevelFConfig"},
             {LevelGConfig, "LevelGConfig"},
             {LevelHConfig, "LevelHConfig"},
             {LevelChallConfig, "LevelChallConfig"},
             {LevelEndlessConfig_NoLimt, "EndLessLevelConfig"},
             {LevelEndlessConfig_Limt, "EndLessLevelBConfig"},
             {OnlineLevelConfig, "OnlineLevelChallConfig"},
             {TrophyLevelConfig, "TrophyLevelChallConfig"},
             {EndgameLevelConfig, "EndgameLevelConfig"},
             {StickLevelConfig, "StickLevelConfig"},
             {LipstickLevelConfig, "LipstickLevelConfig"}}};
}

/// Where a table lies in the content. Anything unknown is the standard path.
inline std::string PathOf(LevelConfigType type) {
    const std::string_view name = ToName(type);
    return "tables/levels/" + std::string(name.empty() ? ToName(LevelConfigType::LevelDConfig) : name);
}

}  // namespace watersort

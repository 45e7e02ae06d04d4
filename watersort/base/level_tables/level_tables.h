#pragma once
#include "engine/core/enum_names.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// The level tables, named after their files. Numbers 1 to 12 are editions of the numbered path, from which
/// ProcessDyConfig chooses. Some of them have no file, see path_editions.h.
enum class LevelConfigType {
    DefaultLevel = 0,
    LevelAConfig = 1,
    LevelBConfig = 2,
    LevelCConfig = 3,
    LevelDConfig = 4,
    LevelDSConfig = 5,
    LevelD1Config = 6,
    LevelD2Config = 7,
    LevelD3Config = 8,
    LevelEConfig = 9,
    LevelFConfig = 10,
    LevelGConfig = 11,
    LevelHConfig = 12,
    LevelChallConfig = 13,
    LevelEndlessConfig_NoLimt = 14,
    LevelEndlessConfig_Limt = 15,
    OnlineLevelConfig = 16,
    TrophyLevelConfig = 17,
    EndgameLevelConfig = 18,
    StickLevelConfig = 19,
    LipstickLevelConfig = 20,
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

/// Returns the path of a level table in the content, such as "tables/levels/StickLevelConfig". For unknown types, this
/// is the standard table of the numbered path.
inline std::string PathOf(LevelConfigType type) {
    const std::string_view name = ToName(type);
    return "tables/levels/" + std::string(name.empty() ? ToName(LevelConfigType::LevelDConfig) : name);
}

}  // namespace watersort

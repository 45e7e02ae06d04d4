#pragma once
#include "engine/core/names_in_code.h"
#include "watersort/watersort.h"

namespace watersort {

/// The game modes; None at home. Saves contain the numbers, so don't reuse that of a removed mode.
enum class LevelModelType {
    None = 0,
    NormalModel = 1,
    DairlyChallLevel = 2,
    OnlineTimeLevel = 3,
    NewYearLevel = 4,
    ValentineLevel = 5,
    EndlessTimeLevel = 6,
    EveryChallLevel = 7,
    TrophyChallLevel = 8,
    EndgameLevel = 9,
    StickLevel = 10,
    LipstickLevel = 11,
};
constexpr auto NamesOf(LevelModelType) { return NamesInCode<LevelModelType>(); }

}  // namespace watersort

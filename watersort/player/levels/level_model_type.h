#pragma once
#include "engine/core/enum_names.h"
#include "watersort/watersort.h"

namespace watersort {

/// The ways of playing levels. At home none is running.
enum class LevelModelType {
    None,
    NormalModel,
    DairlyChallLevel,
    OnlineTimeLevel,
    NewYearLevel,
    ValentineLevel,
    EndlessTimeLevel,
    EveryChallLevel,
    TrophyChallLevel,
    EndgameLevel,
    StickLevel,
    LipstickLevel,
};
constexpr NameTable<LevelModelType, 12> NamesOf(LevelModelType) {
    using enum LevelModelType;
    return {{{None, "None"},
             {NormalModel, "NormalModel"},
             {DairlyChallLevel, "DairlyChallLevel"},
             {OnlineTimeLevel, "OnlineTimeLevel"},
             {NewYearLevel, "NewYearLevel"},
             {ValentineLevel, "ValentineLevel"},
             {EndlessTimeLevel, "EndlessTimeLevel"},
             {EveryChallLevel, "EveryChallLevel"},
             {TrophyChallLevel, "TrophyChallLevel"},
             {EndgameLevel, "EndgameLevel"},
             {StickLevel, "StickLevel"},
             {LipstickLevel, "LipstickLevel"}}};
}

}  // namespace watersort

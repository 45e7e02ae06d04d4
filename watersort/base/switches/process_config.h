#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "watersort/base/level_tables/level_tables.h"

#include <string>

namespace watersort {

/// Chooses one of two alternative columns of a table.
enum class ComConfigNameType { Param_01 = 1, Param_02 = 2 };
constexpr NameTable<ComConfigNameType, 2> NamesOf(ComConfigNameType) {
    using enum ComConfigNameType;
    return {{{Param_01, "Param_01"}, {Param_02, "Param_02"}}};
}
enum class CurEndlessType { TimeLimit = 1, NoLimit = 2 };
constexpr NameTable<CurEndlessType, 2> NamesOf(CurEndlessType) {
    using enum CurEndlessType;
    return {{{TimeLimit, "TimeLimit"}, {NoLimit, "NoLimit"}}};
}
enum class EvdayRewardModel { EvDayCardReward = 1, EvDayWheelReward = 2 };
constexpr NameTable<EvdayRewardModel, 2> NamesOf(EvdayRewardModel) {
    using enum EvdayRewardModel;
    return {{{EvDayCardReward, "EvDayCardReward"}, {EvDayWheelReward, "EvDayWheelReward"}}};
}
enum class RankSubConfigType { DefaultConfig = 0, RankSubAConfig = 1, RankSubBConfig = 2 };
constexpr NameTable<RankSubConfigType, 3> NamesOf(RankSubConfigType) {
    using enum RankSubConfigType;
    return {{{DefaultConfig, "DefaultConfig"}, {RankSubAConfig, "RankSubAConfig"}, {RankSubBConfig, "RankSubBConfig"}}};
}
/// Which effect a completed tube plays: that of its skin, always the same, a random one for each level, or the player's
/// choice.
enum class ComEffSetRule { Origin = 0, OptimizeOrigin = 1, RandomSet = 2, SkinPageSet = 3 };
constexpr NameTable<ComEffSetRule, 4> NamesOf(ComEffSetRule) {
    using enum ComEffSetRule;
    return {{{Origin, "Origin"},
             {OptimizeOrigin, "OptimizeOrigin"},
             {RandomSet, "RandomSet"},
             {SkinPageSet, "SkinPageSet"}}};
}

/// Returns the value of the chosen column, or an empty value if neither is chosen.
template <class Value>
Value Choose(ComConfigNameType column, const Value& first, const Value& second) {
    if (column == ComConfigNameType::Param_01) return first;
    return column == ComConfigNameType::Param_02 ? second : Value();
}

/// An online parameter: its name, its default, and fixed values that override it.
struct OnlineValueConfig {
    int ID = 0;
    std::string OnlineKey, defaultValue;
    std::string isOpenOnline01,
        isOpenOnline02;  ///< fixed values that override the parameter; ProcessDyConfig chooses one of the two

    int UniqueID() const { return ID; }
};
DESCRIBE(OnlineValueConfig, ID, OnlineKey, defaultValue, isOpenOnline01, isOpenOnline02)

}  // namespace watersort

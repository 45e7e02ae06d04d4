#pragma once
#include "common/base/single_class.h"
#include "watersort/player/ranks/rank_config.h"

namespace watersort {

// The climb in force, one of three tables.

/// Where everyone starts.
int PlayerInitRank();
/// How many places a win gains at that rank.
int GetRandomRankDownNum(int rank);

struct KeptRankSetting : SingleClass<KeptRankSetting> {
    NewRankSettingConfig values;
};
inline NewRankSettingConfig& RankSetting() { return KeptRankSetting::Instance().values; }

}  // namespace watersort

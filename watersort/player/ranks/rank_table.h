#pragma once
#include "common/tables/record.h"
#include "watersort/player/ranks/rank_config.h"

namespace watersort {

// The climb in force, one of three tables.

/// Where everyone starts.
int PlayerInitRank();
/// How many places a win gains at that rank.
int GetRandomRankDownNum(int rank);

inline const NewRankSettingConfig& RankSetting() { return RecordOf<NewRankSettingConfig>(); }

}  // namespace watersort

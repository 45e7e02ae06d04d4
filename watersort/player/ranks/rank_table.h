#pragma once
#include "common/tables/record.h"
#include "watersort/player/ranks/rank_config.h"

namespace watersort {

// These two functions read the table of ranks that ProcessDyConfig has chosen.

/// Returns the rank of a new player.
int PlayerInitRank();
/// Returns a random number of places that a win gains at this rank, or that a day of absence costs.
int GetRandomRankDownNum(int rank);

inline const NewRankSettingConfig& RankSetting() { return RecordOf<NewRankSettingConfig>(); }

}  // namespace watersort

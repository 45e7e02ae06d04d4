#pragma once
#include "sorting/base/tables/closet_config.h"

namespace sorting {

// Finds the closet of a level. The path has no end: after the last level of the table it continues with the sixth.

/// Returns the level of the table that is played as this level. After the last one in the table, the levels from the
/// sixth repeat.
int GetTrueLevel(int level);
/// Whether a level is a treasure level, where things are worth coins.
bool IsRewardLevel(int level);
/// Returns the closet of a level. Logs an error and returns nullptr if the tables have none.
const ClosetConfig* ClosetOf(int level);

}  // namespace sorting

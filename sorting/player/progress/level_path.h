#pragma once
#include "sorting/base/tables/closet_config.h"

namespace sorting {

// Which closet a level plays. The path has no end: after the last level of the table it goes on with the sixth.

/// The level of the table that is played.
int GetTrueLevel(int level);
/// Full of coins.
bool IsRewardLevel(int level);
/// None, with a line, when the tables know nothing of it.
const ClosetConfig* ClosetOf(int level);

}  // namespace sorting

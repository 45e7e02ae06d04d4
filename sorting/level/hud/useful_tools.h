#pragma once
#include "sorting/sorting.h"

#include <set>
#include <string_view>

namespace sorting {

/// Coins for one tidying.
constexpr int tidyPriceGold = 50;

/// The tools of a level that are of use at the moment, by the names of their buttons. Those for a video are offered
/// only where there is one.
std::set<std::string_view> UsefulTools();

}  // namespace sorting

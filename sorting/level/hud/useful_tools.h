#pragma once
#include "sorting/sorting.h"

#include <set>
#include <string_view>

namespace sorting {

/// Price for tidying a compartment once, in coins.
constexpr int tidyPriceGold = 50;

/// Returns the names of the tool buttons that are currently useful. Those for a video are only shown if there is one.
std::set<std::string_view> UsefulTools();

}  // namespace sorting

#pragma once
#include "sorting/sorting.h"

#include <set>
#include <string_view>

namespace sorting {

/// Price for tidying a compartment once, in coins.
constexpr int tidyPriceGold = 50;

/// Returns the names of the buttons for currently useful tools, such as "btnTidy". The caller must hide those that need
/// a video if there is none.
std::set<std::string_view> UsefulTools();

}  // namespace sorting

#pragma once
#include "sorting/sorting.h"

#include <set>
#include <string_view>

namespace sorting {

/// Price for tidying a compartment once, in coins.
constexpr int tidyPriceGold = 50;

/// The buttons of all tools in MainUI.xml. Those that need a video end with AD.
constexpr std::string_view toolButtons[] = {"btnReStart",   "btnNextLevel", "btnNextLevelByAD",
                                            "btnCloseGrid", "btnRecall",    "btnTidy",
                                            "btnTidyAD",    "btnStorage",   "btnStorageAD"};

/// Returns the names of the buttons for currently useful tools, such as "btnTidy". The caller must hide those that need
/// a video if there is none.
std::set<std::string_view> UsefulTools();

}  // namespace sorting

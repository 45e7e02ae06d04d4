#pragma once
#include "sorting/sorting.h"

#include <string_view>

namespace sorting {

/// The game's name in folders, save files and reports.
constexpr std::string_view gameName = "Proj_Orvo";

/// Makes the object from which the game starts.
void BuildMainScene();

}  // namespace sorting

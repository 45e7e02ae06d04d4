#pragma once
#include "sorting/sorting.h"

#include <string_view>

namespace sorting {

/// The game's name in folders, save files and reports.
constexpr std::string_view gameName = "Proj_Orvo";

/// Creates the object that starts the game. Called when the game's scene is loaded.
void BuildMainScene();

}  // namespace sorting

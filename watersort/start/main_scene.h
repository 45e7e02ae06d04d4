#pragma once
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// The game's name in folders, save files and reports.
constexpr std::string_view gameName = "Murvale";

/// Makes the object from which the game starts.
void BuildMainScene();

}  // namespace watersort

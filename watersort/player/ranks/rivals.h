#pragma once
#include "watersort/watersort.h"

#include <string>
#include <string_view>
#include <vector>

namespace watersort {

// Gardeners are identified by a text: "picture;name". The picture is a head or the flag of a country.

/// Returns generated rivals in random order, none of them with the head `ownHead`. Names repeat only if there are too
/// few of them.
std::vector<std::string> RandAIInfo(int count, std::string_view ownHead = "");

std::string GetPlayerInfo(std::string_view headName);
/// Returns whether the name is the word for the player, such as "YOU", in any of the languages.
bool IsPlayerName(std::string_view info);

}  // namespace watersort

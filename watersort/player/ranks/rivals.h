#pragma once
#include "watersort/watersort.h"

#include <string>
#include <string_view>
#include <vector>

namespace watersort {

// Gardeners are told apart by a text: "picture;name". The picture is a head or the flag of a country.

/// So many generated ones, mixed. No name comes twice as long as there are enough.
std::vector<std::string> RandAIInfo(int count, std::string_view ownHead = "");

std::string GetPlayerInfo(std::string_view headName);
/// The name is what the player is called in any of the languages.
bool IsPlayerName(std::string_view info);

}  // namespace watersort

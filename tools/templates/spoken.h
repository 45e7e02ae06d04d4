#pragma once
#include "engine/core/json.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace tools {

/// What code will say in a place for which a template has an example: "Levels to win: 20" is "Levels to win: {0}"
/// with 20.
struct Spoken {
    std::string key;
    std::vector<std::string> values;
};

/// The key among the English words of a game that fits the example best. None for bare numbers and names.
std::optional<Spoken> FindSpoken(const engine::Json& english, std::string_view example);

}  // namespace tools

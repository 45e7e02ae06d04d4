#pragma once
#include "engine/core/json.h"

#include <string>
#include <string_view>

namespace tools {

std::string WordsOf(const engine::Json& texts, std::string_view key);

/// Translates the English example that a template has where code sets the text. "Levels to win: 20" is the text "Levels
/// to win: {0}" with 20, and "— Lotus pond —" contains a text. Numbers, names and short times ("60m 00s") stay
/// unchanged.
std::string Translate(std::string_view example, const engine::Json& english, const engine::Json& texts);

}  // namespace tools

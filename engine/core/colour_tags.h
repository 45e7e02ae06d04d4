#pragma once
#include <string>
#include <string_view>

namespace engine {

/// Removes <color> tags from a text. Log lines may contain them, but only rich text can show them.
std::string WithoutColours(std::string_view text);

}  // namespace engine

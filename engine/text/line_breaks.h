#pragma once
#include <cstdint>
#include <span>
#include <vector>

namespace engine {

/// Whether a new line begins behind a character.
enum class Break : char { Must, May, No };

/// For all characters of a text, by the rules of their languages.
void FindBreaks(std::span<const uint32_t> characters, std::vector<Break>& breaks);

}  // namespace engine

#pragma once
#include <cstdint>
#include <span>
#include <vector>

namespace engine {

/// Whether a line must, may or must not end after a character.
enum class Break : char { Must, May, No };

/// Finds the breaks after all characters of a text, by the rules of their languages.
void FindBreaks(std::span<const uint32_t> characters, std::vector<Break>& breaks);

}  // namespace engine

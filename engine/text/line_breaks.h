#pragma once
#include <cstdint>
#include <span>
#include <vector>

namespace engine {

/// Whether a line must, may or must not end after a character.
enum class Break : char { Must, May, No };

/// Finds out for each character of a text whether a line may end after it, by the rules of its language.
void FindBreaks(std::span<const uint32_t> characters, std::vector<Break>& breaks);

}  // namespace engine

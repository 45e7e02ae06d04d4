#pragma once
#include "engine/core/math.h"

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

namespace engine {

/// How tags change the look of the characters between them.
struct TextLook {
    std::optional<Color> color;
    float size = 0;  ///< 0: the size of the style
    bool isBold = false;
};

/// The characters of a text without its tags. Unknown tags are shown as they are written.
struct MarkedText {
    std::vector<uint32_t> characters;
    std::vector<uint32_t> bytes;   ///< where each character begins in the text with tags, and where the last one ends
    std::vector<uint32_t> lookOf;  ///< index in `looks` for each character
    std::vector<TextLook> looks;   ///< the first one is for text without tags

    void Read(std::string_view words, bool hasTags);
};

}  // namespace engine

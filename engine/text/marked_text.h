#pragma once
#include "engine/core/math.h"

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

namespace engine {

/// What tags change about the characters between them.
struct TextLook {
    std::optional<Color> color;
    float size = 0;  ///< 0: that of the style
    bool isBold = false;
};

/// The characters of a text without its tags. What is no known tag is shown as it is written.
struct MarkedText {
    std::vector<uint32_t> characters;
    std::vector<uint32_t> bytes;   ///< where each of them begins in the written words; one more for their end
    std::vector<uint32_t> lookOf;  ///< place in `looks`, for each of them
    std::vector<TextLook> looks;   ///< the first is that without tags

    void Read(std::string_view words, bool hasTags);
};

}  // namespace engine

#pragma once
#include "engine/core/math.h"

#include <cstddef>
#include <optional>
#include <string>

namespace engine {

/// How words look. Widths and distances are parts of the size, so that a style holds at every size.
struct TextStyle {
    std::string font = "round";  ///< a family of content/common/fonts: every character takes the first font that has it
    float size = 48;
    Color color;
    std::optional<Color> outline;
    float outlineWidth = 0;
    float shadow = 0, shadowAside = 0;  ///< the same shape again, so much lower and further right
    std::optional<Color> shadowColor;   ///< that of the outline, if nobody says otherwise
    std::optional<Color> gradientTop;   ///< runs from here down to `color`, or to `gradientBottom`
    std::optional<Color> gradientBottom;
    float digitWidth = 0;  ///< fixed width of digits, so that counting numbers stand still; 0: their own
    float lineSpacing = 1.25f;
    Vec2 align{.5f, .5f};  ///< share of the free room to the left and below: 0 0 is the lower left
    bool bold = false, italic = false;
    bool fits = false;  ///< shrinks into its rectangle: to 80 %, then in the narrow font, never below 30
    bool wraps = true;
    bool tags = true;  ///< no: words that players write are shown as they are

    /// One with a colour of its own is a second outline where it doesn't fall aside.
    bool HasShadow() const { return shadowColor || (outline && (shadow != 0 || shadowAside != 0)); }
    /// How often a letter is drawn: itself, and below it its outline and its shadow.
    size_t Layers() const { return 1 + size_t(outline.has_value()) + size_t(HasShadow()); }

    bool operator==(const TextStyle&) const = default;
};

}  // namespace engine

#pragma once
#include "engine/core/math.h"

#include <cstddef>
#include <optional>
#include <string>

namespace engine {

/// How a text looks. Widths and distances are relative to the font size, so that a style works at every size.
struct TextStyle {
    std::string font = "round";  ///< a family of content/common/fonts; each character uses the first font that has it
    float size = 48;
    Color color;
    std::optional<Color> outline;
    float outlineWidth = 0;
    float shadow = 0, shadowAside = 0;  ///< how far the shadow is moved down and to the right
    std::optional<Color> shadowColor;   ///< default: the colour of the outline
    std::optional<Color> gradientTop;   ///< top of a gradient down to `color` or `gradientBottom`
    std::optional<Color> gradientBottom;
    float digitWidth = 0;  ///< fixed width of digits, so that a changing number doesn't jitter; 0: their natural width
    float lineSpacing = 1.25f;
    Vec2 align{.5f, .5f};  ///< share of the free space to the left and below; 0 0 is the lower left
    bool bold = false, italic = false;
    bool fits = false;  ///< shrinks into its rectangle: to 80 %, then in the narrow font, never below 30
    bool wraps = true;
    bool tags = true;  ///< false for text written by players, which is shown as it is

    /// Whether a shadow is drawn. A shadow with its own colour but no distance looks like a second outline.
    bool HasShadow() const { return shadowColor || (outline && (shadow != 0 || shadowAside != 0)); }
    /// How often each glyph is drawn: itself, and below it the outline and the shadow.
    size_t Layers() const { return 1 + size_t(outline.has_value()) + size_t(HasShadow()); }

    bool operator==(const TextStyle&) const = default;
};

}  // namespace engine

#pragma once
#include "engine/core/math.h"

#include <optional>
#include <string_view>

namespace engine {

/// The two anchors of a rectangle as written in templates: "top left", "wide bottom", "0.5 1", or four numbers for
/// "left bottom right top". Numbers are fractions of the parent.
struct AnchorRange {
    Vec2 min{.5f}, max{.5f};

    static std::optional<AnchorRange> Parse(std::string_view text);
    Vec2 Center() const { return (min + max) * .5f; }
};

}  // namespace engine

#pragma once
#include <glm/glm.hpp>

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// A left-handed world: x to the right, y up, z into the screen. Angles are degrees.
using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Vec4 = glm::vec4;
using Mat4 = glm::mat4;

struct Rect {
    Vec2 min{0}, size{0};

    Vec2 Max() const { return min + size; }
    Vec2 Center() const { return min + size * .5f; }
    Vec2 At(Vec2 share) const { return min + size * share; }
    bool Contains(Vec2 point) const {
        return point.x >= min.x && point.y >= min.y && point.x < min.x + size.x && point.y < min.y + size.y;
    }
    bool operator==(const Rect&) const = default;
};

struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    bool operator==(const Color&) const = default;
    Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }

    /// Reads "#RRGGBB" or "#RRGGBBAA", in any letter case and also without "#". Returns nullopt for any other text.
    static std::optional<Color> Parse(std::string_view text);
    /// Returns the colour as "RRGGBB": upper-case digits, without alpha and "#".
    std::string ToHex() const;
    /// Returns the colour in the format used in vertices: 8 bits per channel, with red in the lowest byte.
    uint32_t Packed() const;
};

Color Mix(Color from, Color to, float share);

}  // namespace engine

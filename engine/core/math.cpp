/*
 * Converts colours between text, float channels and packed bytes, and blends them.
 */
#include "engine/core/math.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>

namespace engine {

namespace {
// Clamping first keeps a channel within its 8 bits, so that it can't spill into its neighbours in
// Packed. A share of 0.5 gives 128.
uint32_t Byte(float share) { return uint32_t(std::lround(std::clamp(share, 0.f, 1.f) * 255)); }
}  // namespace

std::optional<Color> Color::Parse(std::string_view text) {
    if (text.starts_with('#')) text.remove_prefix(1);
    if (text.size() != 6 && text.size() != 8) return std::nullopt;
    uint32_t value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, 16);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    // Adds an opaque alpha, so that both lengths have red in the highest byte: "FF8000" becomes
    // 0xFF8000FF.
    if (text.size() == 6) value = value << 8 | 0xFF;
    const auto part = [&](int shift) { return float(value >> shift & 0xFF) / 255; };
    return Color{part(24), part(16), part(8), part(0)};
}

std::string Color::ToHex() const { return fmt::format("{:02X}{:02X}{:02X}", Byte(r), Byte(g), Byte(b)); }

uint32_t Color::Packed() const { return Byte(r) | Byte(g) << 8 | Byte(b) << 16 | Byte(a) << 24; }

Color Mix(Color from, Color to, float share) {
    // The share isn't clamped: above 1 the result goes beyond the second colour.
    const auto mix = [&](float a, float b) { return a + (b - a) * share; };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

}  // namespace engine

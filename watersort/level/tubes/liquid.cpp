/*
 * Draws a tube's water and simulates its motion. LateStep advances the swing, the waves, the ring
 * and the fading cover and marks the shape as changed. BuildShape reads that state and adds the
 * layers from the bottom up, then the surface, then the falling streams. Layers are measured along
 * the screen's up and right directions and converted to the tube's coordinates, which keeps the
 * water level while the tube leans.
 */
#include "watersort/level/tubes/liquid.h"

#include "engine/scene/object.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/base/tables/setting_config.h"

#include <algorithm>
#include <cmath>

namespace watersort {

namespace {
constexpr float surfaceHeight = 20;
constexpr float surfaceLight = .38f;
constexpr Color cover{.27f, .4f, .47f, 1};

// The data that the shader reads from the corners.
constexpr uint8_t isLayer = 0, isSurface = 128, isStream = 192;
// The lowest byte holds the kind, the next one `more` and the third `time`, which stays 0 for
// water that doesn't glitter.
constexpr uint32_t Marks(uint8_t kind, uint8_t more = 0, uint8_t time = 0) {
    return uint32_t(kind) | uint32_t(more) << 8 | uint32_t(time) << 16 | 0xFF000000u;
}
/// Marks for glittering water. The colour of the glitter uses the free bits of the first two bytes: 6 for red, 4 for
/// green, 3 for blue.
uint32_t GlitterMarks(uint8_t kind, bool isLowest, uint8_t time, Color glitter) {
    const auto bits = [](float part, float most) { return uint8_t(std::lround(std::clamp(part, 0.f, 1.f) * most)); };
    // The kinds 0, 128 and 192 leave six low bits free, so adding up to 63 keeps them distinct.
    // The lowest layer with the glitter (1, .5, 0) gets 63 in the first byte and 128 + 8 * 8 + 0 =
    // 192 in the second.
    return Marks(uint8_t(kind + bits(glitter.r, 63)),
                 uint8_t(isLowest * 128 + bits(glitter.g, 15) * 8 + bits(glitter.b, 7)), time);
}

const MaterialPtr& LiquidMaterial() {
    static const MaterialPtr material = std::make_shared<Material>(Material{"liquid", {}, {}});
    return material;
}

struct Quad {
    Vec2 corners[4];  ///< lower left, lower right, upper right, upper left
    Vec2 uv[4];
};
void Add(Shape& shape, const Quad& quad, Color color, uint32_t marks) {
    Vertex* vertex = shape.AddQuad(nullptr);
    for (int i = 0; i < 4; ++i) {
        vertex[i].position = Vec3(quad.corners[i], 0);
        vertex[i].uv = quad.uv[i];
        vertex[i].color = color.Packed();
        vertex[i].edge = marks;
    }
}
}  // namespace

void Liquid::Enabled() {
    Graphic::Enabled();
    SetMaterial(LiquidMaterial());
    // Otherwise the first step would take a move made while disabled for speed, and the water
    // would swing.
    lastPlace = transform.WorldPosition();
    velocity = Vec2(0);
    swing = swingSpeed = wave = ring = 0;
}

float Liquid::Lean() const {
    const Vec3 up = transform.ToWorld()[1];
    return glm::degrees(std::atan2(up.x, up.y));
}

float Liquid::Height() const { return Glass::SurfaceOf(AreaOf(water.Amount()), 0).height; }

void Liquid::Ripple(float strength) {
    wave = std::max(wave, strength);
    // 0 means that there is no ring, so a new one starts slightly above it. A ring that hasn't
    // passed .6 runs on, so impacts in quick succession don't keep restarting it.
    if (ring == 0 || ring > .6f) ring = .02f;
    MarkChanged();
}

void Liquid::Sync(const Tube& tube) {
    // Must be read before water.Sync() replaces the items. The last item is the uppermost.
    const bool wasHidden = !water.Items().empty() && water.Items().back().isHidden;
    water.Sync(tube);
    covered = wasHidden && !tube.IsEmpty() && !tube.units.back().isHidden ? 1 : 0;
    MarkChanged();
}

// ---- motion

void Liquid::LateStep(float seconds) {
    const bool isCalm = swing == 0 && swingSpeed == 0 && wave == 0 && ring == 0 && covered == 0;
    // When a tube stops, velocity still holds its last speed. One more step has to see it drop to
    // 0, because that jolt makes the surface swing.
    const bool stands = placed == transform.Changes() && velocity == Vec2(0);
    if ((isCalm && stands && streams.empty() && glittering.empty()) || seconds <= 0) return;
    MarkChanged();
    placed = transform.Changes();
    time += seconds;
    Swing(seconds);

    constexpr float waveFades = 4.5f, ringSpeed = 1.9f, still = .05f;
    // Exponential decay doesn't depend on the frame rate. A wave of 10 falls below `still` after
    // about 1.2 seconds, and the cut to 0 then lets LateStep rest.
    wave *= std::exp(-waveFades * seconds);
    if (wave < still) wave = 0;
    if (ring > 0 && (ring += ringSpeed * seconds) >= 1) ring = 0;
    constexpr float uncovers = .3f;
    covered = std::max(0.f, covered - seconds / uncovers);
}

/// Swings the surface like a pendulum when the tube speeds up or slows down.
void Liquid::Swing(float seconds) {
    const Vec2 place = transform.WorldPosition();
    const float unit = std::max(transform.WorldScale().x, 1e-6f);
    // Dividing by the scale gives units of Glass per second, so the swing doesn't depend on how
    // large the tubes are shown.
    const Vec2 newVelocity = (place - lastPlace) / (unit * seconds);
    const float pull = (newVelocity.x - velocity.x) / seconds;
    lastPlace = place;
    velocity = newVelocity;

    constexpr float degreesPerPull = .0011f, furthest = 13, stiffness = 190, damping = 5.5f, still = .04f;
    // Speeding up to the right gives a negative angle, which raises the water at the left wall. A
    // pull of 5000 asks for 5.5 degrees.
    const float wanted = std::clamp(-pull * degreesPerPull, -furthest, furthest);
    swingSpeed += (stiffness * (wanted - swing) - damping * swingSpeed) * seconds;
    // Uses the speed just updated. With the old one, the swing would grow instead of fading in
    // steps longer than damping / stiffness, about .03 seconds.
    swing += swingSpeed * seconds;
    if (std::abs(swing) < still && std::abs(swingSpeed) < 1 && pull == 0) swing = swingSpeed = 0;
}

// ---- drawing

std::vector<Liquid::Layer> Liquid::Layers() const {
    std::vector<Layer> layers;
    float units = 0;
    for (const WaterItem& item : water.Items()) {
        units += item.fill;
        // Neighbours of the same colour merge into one layer, but each hidden item stays separate.
        // With a capacity of 4, items of red 1, red 1 and blue .5 give two layers with the areas
        // of 2 and 2.5 units.
        if (layers.empty() || layers.back().colour != item.colour || layers.back().isHidden != item.isHidden ||
            item.isHidden)
            layers.push_back({item.colour, item.isHidden, 0});
        layers.back().area = AreaOf(units);
    }
    return layers;
}

Color Liquid::ColorOf(const Layer& layer, bool isTop) const {
    const float share = layer.isHidden ? 1 : isTop ? covered : 0;
    return Mix(Mix(NameToColor(layer.colour), cover, share), Color(), flash);
}

void Liquid::BuildShape(Shape& shape) {
    // AddLayers needs at least one layer, since it passes the last one on to AddSurface.
    if (water.Amount() > 0) {
        // Water in a tube that leans far is at the lip and has no room to swing.
        const float lean = Lean(), calm = std::max(0.f, 1 - std::abs(lean) / 45);
        AddLayers(shape, lean + swing * calm);
    }
    for (const Stream& stream : streams) AddStream(shape, stream);
}

float Liquid::WaveAt(float across) const {
    // Two waves run in opposite directions. Their shares add up to 1, so the result stays within
    // `wave`.
    return wave * (std::sin(across * 4.4f - time * 17) * .6f + std::sin(across * 2.3f + time * 11) * .4f);
}

uint32_t Liquid::MarksOf(uint8_t kind, Colour colour, bool isLowest) const {
    if (std::ranges::find(glittering, colour) == glittering.end()) return Marks(kind, isLowest ? 255 : 0);
    // A cycle takes a tenth of the setting in seconds, so 20 gives 2 seconds. The byte runs from 1
    // to 254 and never takes the 0 of plain water.
    const float twinkles = time * 10 / float(std::max(1, Setting().shnimingEff_Time));
    return GlitterMarks(kind, isLowest, uint8_t(1 + int(twinkles * 254) % 254), NameToShinmingColor(colour));
}

void Liquid::AddLayers(Shape& shape, float lean) const {
    const Vec2 up = Glass::Up(lean), right = Glass::Right(lean);
    const Vec2 origin = transform.Rect().min;
    const std::vector<Layer> layers = Layers();

    // Wide enough for a surface at any height; the glass clips the rest.
    const float ends[] = {0, Glass::width * right.x, Glass::mouth * right.y,
                          Glass::width * right.x + Glass::mouth * right.y};
    const float left = *std::ranges::min_element(ends) - 2, end = *std::ranges::max_element(ends) + 2;

    constexpr float arc = 16;  // height of a layer's curved lower edge and the seam below it
    // The lowest layer starts below the whole glass: up to a lean of 90 degrees, no point of it is
    // more than its width below the origin.
    Glass::Surface lower{-Glass::width, left, end}, upper;
    for (size_t i = 0; i < layers.size(); ++i) {
        const bool isTop = i + 1 == layers.size();
        upper = Glass::SurfaceOf(layers[i].area, lean);
        const float middle = (lower.left + lower.right) / 2, half = std::max((lower.right - lower.left) / 2, 1.f);
        // Upper layers reach down into the one below, which is drawn first, to leave room for the
        // curved edge. There uv.y runs from -16 at the bottom through 0 at the lower surface.
        const float bottom = lower.height - (i > 0 ? arc : 0);
        const uint32_t marks =
            layers[i].isHidden ? Marks(isLayer, i == 0 ? 255 : 0) : MarksOf(isLayer, layers[i].colour, i == 0);

        constexpr int most = 12;
        const int columns = isTop && wave > 0 ? most : 1;
        for (int k = 0; k < columns; ++k) {
            // The waves lie between the walls. The outer columns also cover the space beside them.
            const auto edge = [&](int column) {
                if (column == 0) return left;
                if (column == columns) return end;
                return upper.left + (upper.right - upper.left) * float(column) / float(columns);
            };
            const auto top = [&](int column) {
                return upper.height + (isTop && wave > 0 ? WaveAt(2 * float(column) / float(columns) - 1) : 0);
            };
            const float sides[] = {edge(k), edge(k + 1), edge(k + 1), edge(k)};
            const float heights[] = {bottom, bottom, top(k + 1), top(k)};
            Quad quad;
            for (int corner = 0; corner < 4; ++corner) {
                quad.corners[corner] = origin + right * sides[corner] + up * heights[corner];
                quad.uv[corner] = {(sides[corner] - middle) / half, heights[corner] - lower.height};
            }
            Add(shape, quad, ColorOf(layers[i], isTop), marks);
        }
        lower = upper;
    }
    AddSurface(shape, layers.back(), upper, lean);
}

void Liquid::AddSurface(Shape& shape, const Layer& top, const Glass::Surface& surface, float lean) const {
    const Vec2 up = Glass::Up(lean), right = Glass::Right(lean), origin = transform.Rect().min;
    const Color light = Mix(ColorOf(top, true), Color(), surfaceLight);
    // Must match the columns in AddLayers. Both then take WaveAt at the same places, and the
    // surface follows the upper edge of the water.
    const int columns = wave > 0 ? 12 : 1;
    for (int k = 0; k < columns; ++k) {
        const float shares[] = {float(k), float(k + 1), float(k + 1), float(k)};
        Quad quad;
        for (int corner = 0; corner < 4; ++corner) {
            const float across = 2 * shares[corner] / float(columns) - 1, deep = corner < 2 ? -1 : 1;
            const float side = (surface.left + surface.right + across * (surface.right - surface.left)) / 2;
            const float height = surface.height + deep * surfaceHeight / 2 + (wave > 0 ? WaveAt(across) : 0);
            quad.corners[corner] = origin + right * side + up * height;
            quad.uv[corner] = {across, deep};
        }
        // The second byte carries the progress of the ring; even its first value, .02, gives 5 and
        // so differs from no ring.
        Add(shape, quad, light, Marks(isSurface, uint8_t(ring * 255)));
    }
}

/// The stream leaves the lip sideways, bends into the middle of the tube, gets thinner as it gets faster, and spreads a
/// little where it meets the water.
void Liquid::AddStream(Shape& shape, const Stream& stream) const {
    // Distances count downwards from the lip to the water in the upright tube. The lip must not be
    // below the surface, because std::clamp needs an upper bound that isn't below the lower one.
    const float surface = Height(), deepest = stream.lip.y - surface;
    const float from = std::clamp(stream.tail, 0.f, deepest), to = std::clamp(stream.head, 0.f, deepest);
    if (to - from < 1) return;

    constexpr float bend = 170, firstDrop = 26, lastThread = 130;
    const auto at = [&](float fallen) {
        // The root makes the path a parabola: after 42.5 of the 170 units, the stream is already
        // halfway to the middle.
        const float sideways = std::sqrt(std::min(fallen / bend, 1.f));
        const float quiver = std::sin(fallen * .035f - time * 26) * 1.2f * std::min(fallen / bend, 1.f);
        return Vec2(glm::mix(stream.lip.x, Glass::radius, sideways) + quiver, stream.lip.y - fallen);
    };
    const auto half = [&](float fallen) {
        float width = stream.breadth / 2 * (1 - .3f * std::min(fallen / 400, 1.f));
        // The end thins out over 130 units once the tube above has stopped pouring, and the front
        // is rounded over 26 until it meets the water. In the last 10 units above the water, the
        // stream widens to as much as 1.5 times.
        if (stream.tail > 0) width *= std::sqrt(std::clamp((fallen - from) / lastThread, 0.f, 1.f));
        if (stream.head < deepest) width *= std::sqrt(std::clamp((to - fallen) / firstDrop, 0.f, 1.f));
        const float aboveWater = deepest - fallen;
        return aboveWater < 10 ? width * (1 + (10 - aboveWater) * .05f) : width;
    };
    const Vec2 origin = transform.Rect().min;
    const Color color = NameToColor(stream.colour);
    const uint32_t marks = MarksOf(isStream, stream.colour);
    constexpr int pieces = 14;
    for (int i = 0; i < pieces; ++i) {
        // Each piece starts where the previous one ends, so the stream has no gaps.
        const float above = glm::mix(from, to, float(i) / pieces), below = glm::mix(from, to, float(i + 1) / pieces);
        const Vec2 a = origin + at(above), b = origin + at(below);
        const Vec2 wideA(half(above), 0), wideB(half(below), 0);
        Add(shape, {{b - wideB, b + wideB, a + wideA, a - wideA}, {{-1, 0}, {1, 0}, {1, 1}, {-1, 1}}}, color, marks);
    }
}

}  // namespace watersort

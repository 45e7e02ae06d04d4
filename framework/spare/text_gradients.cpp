/*
 * Recolours text by height, touching only vertices whose packed colour equals the text's own. The
 * version with bands replaces each such character by five stacked quads, and so rebuilds the
 * vertex list and the runs. The other version keeps all vertices: it first measures their lowest
 * and highest position, then colours each by its place between them.
 */
#include "framework/spare/text_gradients.h"

#include <algorithm>
#include <array>
#include <limits>

namespace framework {

namespace {
/// Multiplies by the text's own alpha, so that the text can fade.
uint32_t Packed(const Color& color, const Graphic& text) { return color.WithAlpha(color.a * text.Alpha()).Packed(); }

// Everything but position, uv and colour is taken from `low`.
Vertex Between(const Vertex& low, const Vertex& high, float share, uint32_t color) {
    Vertex vertex = low;
    vertex.position = glm::mix(low.position, high.position, share);
    vertex.uv = glm::mix(low.uv, high.uv, share);
    vertex.color = color;
    return vertex;
}
}  // namespace

void TextVerticalGradientThreeColor::Change(const Graphic& text, Shape& shape) {
    const uint32_t own = text.GetColor().Packed();
    // Each pair holds a fraction of the character's height, counted from below, and the colour
    // there. Six edges enclose five bands: in a character 20 units high, the second band reaches
    // from 2 to 6.
    const std::array<std::pair<float, uint32_t>, 6> edges = {{{0.f, own},
                                                              {.1f, Packed(colorBottomTop, text)},
                                                              {.3f, Packed(colorCenter, text)},
                                                              {.5f, Packed(colorCenterTop, text)},
                                                              {.85f, Packed(colorTop, text)},
                                                              {1.f, own}}};
    std::vector<Vertex> banded;
    for (Shape::Run& run : shape.runs) {
        const int first = int(banded.size());
        // Relies on four vertices per character, with corners 0 and 1 at the bottom and 2 and 3 at
        // the top.
        for (int i = run.firstVertex; i < run.firstVertex + run.vertexCount; i += 4) {
            const Vertex* corners = &shape.vertices[size_t(i)];
            // The first corner stands for the whole character. Characters in another colour are
            // copied as they are.
            if (corners->color != own) {
                banded.insert(banded.end(), corners, corners + 4);
                continue;
            }
            for (size_t band = 0; band + 1 < edges.size(); ++band) {
                const auto& [low, lowColor] = edges[band];
                const auto& [high, highColor] = edges[band + 1];
                // The four vertices of a band keep the corner order of the original quad.
                banded.push_back(Between(corners[0], corners[3], low, lowColor));
                banded.push_back(Between(corners[1], corners[2], low, lowColor));
                banded.push_back(Between(corners[1], corners[2], high, highColor));
                banded.push_back(Between(corners[0], corners[3], high, highColor));
            }
        }
        // A banded character grows from 4 vertices to 20, so the run needs a new range. It is set
        // only now because the loop above still reads the old one.
        run.firstVertex = first;
        run.vertexCount = int(banded.size()) - first;
    }
    shape.vertices = std::move(banded);
}

Color TextVerticalGradientTwoColor::At(float height) const {
    // These two cases give the whole text a single colour and keep both divisors below above 0.
    if (center <= 0) return bottomColor;
    if (center >= 1) return topColor;
    const Color middle = Mix(bottomColor, topColor, .5f);
    // With a center of .25, a height of .25 gives the middle colour, and .625 lies halfway between
    // the middle and the top colour, as .375 / .75 is .5.
    if (height < center) return Mix(bottomColor, middle, height / center);
    return Mix(middle, topColor, (height - center) / (1 - center));
}

void TextVerticalGradientTwoColor::Change(const Graphic& text, Shape& shape) {
    const uint32_t own = text.GetColor().Packed();
    // The limits start reversed, so that the first matching vertex replaces both.
    float lowest = std::numeric_limits<float>::max(), highest = std::numeric_limits<float>::lowest();
    for (const Vertex& vertex : shape.vertices) {
        if (vertex.color != own) continue;
        lowest = std::min(lowest, vertex.position.y);
        highest = std::max(highest, vertex.position.y);
    }
    // If all matching vertices are equally high, the height counts as 1, which avoids a division
    // by 0.
    for (Vertex& vertex : shape.vertices)
        if (vertex.color == own)
            vertex.color = Packed(At(highest > lowest ? (vertex.position.y - lowest) / (highest - lowest) : 1), text);
}

}  // namespace framework

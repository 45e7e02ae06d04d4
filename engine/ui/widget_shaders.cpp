/*
 * Builds the GL programs that draw widgets, from one vertex shader and a fragment text whose
 * capitalised words are filled in for each variant. For() rounds the number of textures, looks the
 * variant up and lets Make() compile it on first use; if a material's shader fails, the common one
 * takes its place. A material supplies the function Shade(), which gets the finished colour before
 * alpha and clipping are applied. Cutter() joins the same vertex shader with a fragment shader for
 * masks.
 */
#include "engine/ui/widget_shaders.h"

#include "engine/content/content.h"
#include "engine/core/console.h"
#include "engine/render/shape.h"

#include <GLES3/gl3.h>
#include <fmt/format.h>

namespace engine {

namespace {
// Colours leave premultiplied by their alpha. `marks.x` picks one of 512 scopes, whose 16 KiB are
// the block size that OpenGL ES 3.0 guarantees. `marks.y` holds the slot in its low byte and the
// flags above: 0x203 is slot 3 with flag 2, which turns clipping off. At alpha 0 all corners go to
// one point outside the view, so nothing is drawn.
constexpr char vertexText[] = R"(#version 300 es
precision highp float;
layout(std140) uniform ClipScopes { vec4 clipScopes[1024]; };  // two each: clip rectangle; alpha
uniform mat4 view;
uniform bool isFlat;
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 corner;
layout(location = 2) in vec4 tint;
layout(location = 3) in vec4 edgeTint;
layout(location = 4) in vec2 extra;
layout(location = 5) in uvec2 marks;
out vec2 uv, place, widths;
out vec4 color, edge;
// The same at each corner of a quad. Drivers that let the processor draw give up upright rectangles for `flat`.
out vec4 clip;
out float alpha;
out vec2 kind;  // slot of the texture, flags

void main() {
    uv = corner;
    place = position.xy;
    widths = extra;
    color = vec4(tint.rgb * tint.a, tint.a);
    edge = vec4(edgeTint.rgb * edgeTint.a, edgeTint.a);
    uint slot = marks.y & 0xFFu, flags = marks.y >> 8;
    kind = vec2(slot, flags);
    clip = (flags & 2u) != 0u ? vec4(-1e6, -1e6, 1e6, 1e6) : clipScopes[marks.x * 2u];
    alpha = clipScopes[marks.x * 2u + 1u].x;
    gl_Position = alpha > 0. ? view * vec4(position, 1) : vec4(2, 2, 2, 1);
    if (isFlat) gl_Position.z = 0.;
}
)";

// Flag 1 draws a glyph, and flag 4 keeps what is outside the clip rectangle instead of inside.
// Slot and flags arrive as floats, so .5 is added before they are cut to integers. The switch is
// needed because GLSL ES 3.00 allows only constant indices for arrays of samplers. Edges fade over
// one pixel: a pixel centre on the clip edge counts .5, and one half a pixel inside counts 1.
constexpr char fragmentText[] = R"(#version 300 es
precision highp float;
precision highp sampler2D;
in vec2 uv, place, widths, kind;
in vec4 color, edge, clip;
in float alpha;
uniform sampler2D textures[TEXTURES];
out vec4 result;

uint Flags() { return uint(kind.y + .5); }

vec4 Texel() {
    switch (uint(kind.x + .5)) {
        CASES
        default: return vec4(1);
    }
}

// The texture holds the distance from the outline of the letter; one pixel is the width of a clean edge. Its size comes
// from the place in the texture, as distances stand still in the middle of a narrow gap.
vec4 Glyph(float value) {
    float away = mix(-OUTSIDE, INSIDE, value);
    vec2 across = dFdx(uv), down = dFdy(uv);
    float pixel = sqrt(abs(across.x * down.y - across.y * down.x)) * EMS_ACROSS + 1e-5;
    float inner = clamp((away + widths.x) / pixel + .5, 0., 1.);
    if (widths.y <= 0.) return color * inner;
    float outer = clamp((away + widths.x + widths.y) / pixel + .5, 0., 1.);
    return color * inner + edge * (outer - inner);
}

float Inside() {
    vec2 pixel = fwidth(place);
    vec2 covered = clamp(min(place - clip.xy, clip.zw - place) / pixel + .5, 0., 1.);
    float inside = covered.x * covered.y;
    return (Flags() & 4u) != 0u ? 1. - inside : inside;
}

SHADE

void main() {
    vec4 texel = Texel();
    vec4 drawn = HAS_GLYPHS && (Flags() & 1u) != 0u ? Glyph(texel.a) : texel * color;
    result = Shade(drawn) * (alpha * Inside());
}
)";

// The names that the shader of a material can use: `share`, the place in the widget from 0 to 1; `canvas`, the place in
// units of the outermost canvas; `seconds`.
constexpr char materialText[] = R"(
uniform vec3 canvasPlace;
uniform float seconds;
#define share widths
#define canvas ((place - canvasPlace.xy) * canvasPlace.z)
)";

constexpr char cutterText[] = R"(#version 300 es
precision highp float;
in vec2 uv;
uniform sampler2D picture;
uniform bool isPlain;
out vec4 result;
void main() {
    result = vec4(isPlain ? 1. : texture(picture, uv).a);  // as many samples of the pixel are cut out
}
)";

// Replaces only the first occurrence. The word must be in the text, or replace() throws
// std::out_of_range.
std::string Replaced(std::string text, std::string_view word, const std::string& with) {
    return text.replace(text.find(word), word.size(), with);
}

std::string FragmentFor(const std::string& shade, int textures, bool hasGlyphs) {
    std::string cases;
    for (int i = 0; i < textures; ++i) cases += fmt::format("case {0}u: return texture(textures[{0}], uv);\n", i);
    // GLSL forbids arrays of size 0. Without textures there are no cases either, so Texel()
    // returns white and the plain colour remains.
    std::string text = Replaced(fragmentText, "TEXTURES", std::to_string(std::max(textures, 1)));
    text = Replaced(text, "CASES", cases);
    text = Replaced(text, "HAS_GLYPHS", hasGlyphs ? "true" : "false");
    // The fixed decimals make even whole numbers float literals, as GLSL ES doesn't convert
    // integers implicitly.
    text = Replaced(text, "OUTSIDE", fmt::format("{:.3f}", glyphOutside));
    text = Replaced(text, "INSIDE", fmt::format("{:.3f}", glyphInside));
    text = Replaced(text, "EMS_ACROSS", fmt::format("{:.3f}", float(glyphPageSize) / glyphEm));
    // Comes last, so that the words replaced above stay untouched in a material's own text.
    return Replaced(text, "SHADE", shade);
}

}  // namespace

// Members are initialised in the order of their declaration, so `shader` must stay declared before
// the places read from it, and `seconds` before `moves`.
WidgetShaders::Program::Program(std::unique_ptr<Shader> made, int textures)
    : shader(std::move(made)),
      textures(textures),
      view(shader->PlaceOf("view")),
      canvas(shader->PlaceOf("canvasPlace")),
      seconds(shader->PlaceOf("seconds")),
      isFlat(shader->PlaceOf("isFlat")),
      isPlain(shader->PlaceOf("isPlain")),
      moves(seconds >= 0 || shader->HasTextures()) {}

std::unique_ptr<WidgetShaders::Program> WidgetShaders::Make(std::string_view name, int textures, bool hasGlyphs) const {
    std::string shade = "vec4 Shade(vec4 drawn) { return drawn; }";
    if (!name.empty()) {
        const auto text = Content::Instance().Require(fmt::format("shaders/{}", name));
        if (!text) return nullptr;
        shade = materialText + std::string(*text);
    }
    auto shader = std::make_unique<Shader>(name.empty() ? "of widgets" : name, vertexText,
                                           FragmentFor(shade, textures, hasGlyphs));
    if (!shader->IsUsable()) return nullptr;
    // glUniform1i() writes to the program in use. The program keeps these values, so tying sampler
    // i to texture unit i once is enough.
    shader->Use();
    for (int i = 0; i < textures; ++i) glUniform1i(shader->PlaceOf(fmt::format("textures[{}]", i).c_str()), i);
    return std::make_unique<Program>(std::move(shader), textures);
}

const WidgetShaders::Program& WidgetShaders::For(const Material* material, int textures, bool hasGlyphs) {
    if (textures > 1) {
        // Rounding keeps the number of programs small: 3 textures use the variant for 4, and 5 the
        // one for 8. These variants always include glyphs, which halves their number again.
        textures = textures <= 4 ? 4 : mostTextures;
        hasGlyphs = true;
    }
    const std::string name = material ? material->shader : "";
    const auto [place, isNew] = programs.try_emplace({name, textures, hasGlyphs});
    // A failed program stays in the map as nullptr, so a broken shader isn't compiled again at
    // each call.
    if (isNew) place->second = Make(name, textures, hasGlyphs);
    if (place->second) return *place->second;
    // The second call has an empty name, so it either finds the common program or throws.
    if (!name.empty()) return For(nullptr, textures, hasGlyphs);
    throw std::runtime_error("the shader that draws widgets does not work on this computer");
}

const WidgetShaders::Program& WidgetShaders::Cutter() {
    if (!cutter) cutter = std::make_unique<Program>(std::make_unique<Shader>("of masks", vertexText, cutterText));
    return *cutter;
}

}  // namespace engine

/*
 * Lights models with a GLSL program built in four variants, by putting two constant defines before
 * the same shader texts. The vertex stage works out direct light, ambient light and the place in
 * the shadow map; the fragment stage dims the direct part by angle and shadow and adds the ambient
 * part. Set and Use make the program current themselves, while SetRepeats writes to whichever
 * program is current, so it has to follow one of them.
 */
#include "engine/models/solid_shader.h"

#include <GLES3/gl3.h>

namespace engine {

namespace {
// The version directive must be the very first characters of a shader, so not even a line break
// may precede it, and Defines adds its lines behind this part.
constexpr char begin[] = R"(#version 300 es
precision highp float;
precision highp sampler2D;
precision highp sampler2DShadow;
// Closed corners keep their colour.
vec3 Shaded(vec3 own, float open) { return own * mix(own * .55 + vec3(.16, .13, .17), vec3(1), open); }
)";

// Everything that changes linearly between corners is calculated per corner, not per pixel.
constexpr char vertexText[] = R"(
layout(location = 0) in vec3 place;
layout(location = 1) in vec4 normal;  // w: how open the corner is; below 0 it shines by itself
layout(location = 2) in vec4 color;
uniform mat4 view, toLight;
uniform vec3 toward, key, sky, ground;
uniform float texel;
uniform vec2 repeats;
out vec3 direct, around;
out vec4 shade;
out vec2 uv;
out float open;

void main() {
    open = max(normal.w, 0.);
    vec3 own = HAS_PICTURE ? vec3(1) : color.rgb * color.rgb;
    vec3 paint = HAS_PICTURE ? vec3(1) : Shaded(own, open);
    bool shines = normal.w < 0.;
    direct = shines ? vec3(0) : paint * key;
    around = shines ? own : paint * mix(ground, sky, normal.y * .5 + .5);
    shade = vec4((toLight * vec4(place + normal.xyz * texel * 1.5, 1)).xyz * .5 + .5, dot(normal.xyz, toward));
    uv = color.xy * repeats;
    gl_Position = view * vec4(place, 1);
}
)";

// Colours are squared before lighting and the square root is taken at the end, so light adds up in
// roughly linear space. Pictures hold premultiplied alpha: it is divided out before lighting, with
// .004 as the least divisor against division by zero, and multiplied back in afterwards. The fine
// version averages four shadow lookups, half a texel to each side diagonally.
constexpr char fragmentText[] = R"(
in vec3 direct, around;
in vec4 shade;
in vec2 uv;
in float open;
uniform sampler2DShadow shadows;
uniform sampler2D picture;
uniform float opacity;
out vec4 result;

float Lit() {
    vec3 at = vec3(shade.xy, min(shade.z, .9999));  // beyond everything that throws shadows it is light
    if (!IS_FINE) return texture(shadows, at);
    // Half a step aside: further away each edge would show the steps of the map.
    vec3 side = vec3(.5, -.5, 0) / float(textureSize(shadows, 0).x);
    return .25 * (texture(shadows, at + side.xxz) + texture(shadows, at + side.xyz) + texture(shadows, at + side.yxz) +
                  texture(shadows, at + side.yyz));
}

void main() {
    vec3 light = direct * (max(shade.w, 0.) * Lit()) + around;
    if (HAS_PICTURE) {
        vec4 seen = texture(picture, uv);
        vec3 own = seen.rgb / max(seen.a, .004);
        result = vec4(sqrt(min(Shaded(own * own, open) * light, 1.)) * seen.a, seen.a);
    } else {
        result = vec4(sqrt(min(light, 1.)) * opacity, opacity);
    }
}
)";

std::string Defines(bool hasPicture, SolidShader::Quality quality) {
    return std::string(begin) + "#define HAS_PICTURE " + (hasPicture ? "true" : "false") + "\n#define IS_FINE " +
           (quality == SolidShader::Quality::Fine ? "true" : "false") + "\n";
}
}  // namespace

SolidShader::SolidShader(bool hasPicture, Quality quality)
    : shader("of models", Defines(hasPicture, quality) + vertexText, Defines(hasPicture, quality) + fragmentText),
      view(shader.PlaceOf("view")),
      toLight(shader.PlaceOf("toLight")),
      texel(shader.PlaceOf("texel")),
      toward(shader.PlaceOf("toward")),
      key(shader.PlaceOf("key")),
      sky(shader.PlaceOf("sky")),
      ground(shader.PlaceOf("ground")),
      opacity(shader.PlaceOf("opacity")),
      repeats(shader.PlaceOf("repeats")) {
    // Sampler units are stored in the program, so setting them once is enough, but it must be
    // current. Left alone, both samplers would stay on unit 0, and drawing fails when samplers of
    // different types share a unit.
    shader.Use();
    glUniform1i(shader.PlaceOf("shadows"), 0);
    glUniform1i(shader.PlaceOf("picture"), 1);
}

// The vertex stage pushes the place it looks up in the shadow map 1.5 texels along the normal, so
// that surfaces don't shadow themselves: .03 units for a texel of .02.
void SolidShader::Set(const Mat4& newView, const Light& light, const Mat4& newToLight, float newTexel) const {
    shader.Use();
    glUniformMatrix4fv(view, 1, false, &newView[0].x);
    glUniformMatrix4fv(toLight, 1, false, &newToLight[0].x);
    glUniform1f(texel, newTexel);
    // The shader takes the dot product with the normal as a cosine; a direction of length 2 would
    // double the direct light.
    const Vec3 direction = glm::normalize(light.toward);
    glUniform3fv(toward, 1, &direction.x);
    glUniform3fv(key, 1, &light.key.x);
    glUniform3fv(sky, 1, &light.sky.x);
    glUniform3fv(ground, 1, &light.ground.x);
}

void SolidShader::Use(float newOpacity) const {
    shader.Use();
    glUniform1f(opacity, newOpacity);
}

// In the picture variants the first two colour components are texture coordinates, and these
// factors multiply them.
void SolidShader::SetRepeats(Vec2 newRepeats) const { glUniform2f(repeats, newRepeats.x, newRepeats.y); }

}  // namespace engine

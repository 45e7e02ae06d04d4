/*
 * Draws textured quads with a short shader and a sampler of its own, and tests once whether the
 * driver gets the colours right. Begin sets program, matrix, texture and sampler; the caller then
 * draws its quads, and End frees the texture unit from the sampler. Check goes the same way with a
 * single pixel and compares the result with numbers worked out by hand.
 */
#include "engine/ui/plain_pictures.h"

#include "engine/render/target.h"
#include "engine/ui/draw_buffers.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <algorithm>
#include <array>
#include <cstdlib>

namespace engine {

namespace {
// Clip scope 3 has its alpha in element 7, as each scope takes two. The colour is multiplied by
// its alpha here, to match blending with GL_ONE. At alpha 0 all corners land on the same point
// outside the view, so nothing is drawn. Setting z to 0 keeps the depth from clipping anything.
constexpr char plainVertexText[] = R"(#version 300 es
precision highp float;
layout(std140) uniform ClipScopes { vec4 clipScopes[1024]; };  // two each: clip rectangle; alpha
uniform mat4 view;
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 corner;
layout(location = 2) in vec4 tint;
layout(location = 5) in uvec2 marks;
out vec2 uv;
centroid out vec4 color;  // else a driver packs it together with `uv`, and doesn't find it again

void main() {
    float alpha = clipScopes[marks.x * 2u + 1u].x;
    uv = corner;
    color = vec4(tint.rgb * tint.a, tint.a) * alpha;
    gl_Position = alpha > 0. ? view * vec4(position, 1) : vec4(2, 2, 2, 1);
    gl_Position.z = 0.;
}
)";

// Any further instruction, or a texel of low precision, would make the driver use its slow path.
constexpr char plainFragmentText[] = R"(#version 300 es
precision highp float;
in vec2 uv;
centroid in vec4 color;
uniform highp sampler2D picture;
out vec4 result;
void main() { result = texture(picture, uv) * color; }
)";

/// Creates a texture of one colour. Drivers would compile another program if its sides were powers of two.
Pixels PictureOf(std::array<uint8_t, 4> texel) {
    constexpr int side = 3;
    Pixels all{side, side, 4, {}};
    for (int i = 0; i < side * side; ++i) all.data.insert(all.data.end(), texel.begin(), texel.end());
    return all;
}
}  // namespace

PlainPictures::PlainPictures()
    : shader("of plain pictures", plainVertexText, plainFragmentText),
      view(shader.PlaceOf("view")),
      white(PictureOf({255, 255, 255, 255})) {
    // GL_LINEAR without mipmaps reads the base level only, which is why images must not be scaled
    // down while this sampler is in use.
    glGenSamplers(1, &sampler);
    for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glSamplerParameteri(sampler, filter, GL_LINEAR);
    for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glSamplerParameteri(sampler, side, GL_CLAMP_TO_EDGE);
}

PlainPictures::~PlainPictures() {
    // Calls to OpenGL need a current context, which may already be gone at this point.
    if (SDL_GL_GetCurrentContext()) glDeleteSamplers(1, &sampler);
}

void PlainPictures::Begin(const Mat4& toPicture, const Texture* texture) const {
    shader.Use();
    glUniformMatrix4fv(view, 1, false, &toPicture[0].x);
    glActiveTexture(GL_TEXTURE0);
    // White leaves the colour of the corners as it is, so plain areas need no second shader. A
    // texture without an id is treated the same way.
    glBindTexture(GL_TEXTURE_2D, texture && texture->Id() ? texture->Id() : white.Id());
    BindSampler();
}

void PlainPictures::BindSampler() const { glBindSampler(0, sampler); }

// A bound sampler overrides the parameters of whatever texture is in unit 0, so it must not stay
// bound for other shaders.
void PlainPictures::End() { glBindSampler(0, 0); }

void PlainPictures::Check() {
    if (!isUsable) return;
    const Texture picture(PictureOf({250, 200, 150, 240}));
    const uint32_t tint = Color{.4f, .6f, .8f, 1}.Packed();
    // Texel times tint: 250 * .4 = 100, 200 * .6 = 120, 150 * .8 = 120 and 240 * 1 = 240. The
    // channels differ enough to reveal a mix-up.
    const uint8_t wanted[] = {100, 120, 120, 240};

    Target target;
    target.Fit(1, 1);
    DrawBuffers buffers;
    // With the identity as matrix, these corners cover the whole view, and thus the one pixel.
    for (const Vec2 corner : {Vec2(-1), Vec2(1, -1), Vec2(1), Vec2(-1, 1)})
        buffers.corners.push_back({.position = Vec3(corner, 0), .uv = Vec2(.5f), .color = tint});
    buffers.MarkCornersChanged();
    const DrawList::ClipScope all;
    buffers.SetClipScopes({&all, 1});
    buffers.Send();
    buffers.UseClipScopes(0);
    const bool drawsNothing = glIsEnabled(GL_RASTERIZER_DISCARD);  // set by the test driver while it needs no pixels
    glDisable(GL_RASTERIZER_DISCARD);
    // Any of these tests could reject the pixel and make a working driver look broken.
    for (const GLenum test : {GL_SCISSOR_TEST, GL_CULL_FACE, GL_DEPTH_TEST, GL_STENCIL_TEST}) glDisable(test);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // On a transparent black ground, blending yields the source colour itself.
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
    glViewport(0, 0, 1, 1);
    Begin(Mat4(1), &picture);
    DrawBuffers::DrawQuads(0, 4);
    End();
    uint8_t drawn[4] = {};
    glReadPixels(0, 0, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, drawn);
    if (drawsNothing) glEnable(GL_RASTERIZER_DISCARD);
    constexpr int roundingError = 4;
    isUsable = std::ranges::equal(drawn, wanted, [](int a, int b) { return std::abs(a - b) <= roundingError; });
}

}  // namespace engine

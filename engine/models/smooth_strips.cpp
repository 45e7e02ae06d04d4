/*
 * Packs strips of an image into a small buffer with several samples per pixel, and merges them
 * into their final places. Draw in the header asks HasRoom before each Place; when the buffer is
 * full, Bring empties it and Begin starts over. If the samples can be read as a texture, Gather
 * merges them with a shader, otherwise they are resolved into a second buffer and copied from
 * there.
 */
#include "engine/models/smooth_strips.h"

#include <GLES3/gl31.h>

namespace engine {

namespace {
constexpr int unit = 2;  ///< the texture unit that drawing models leaves free
/// Pixels between two strips. Drivers that draw several samples per pixel may write slightly beyond an area.
constexpr int air = 1;

// A single triangle with corners at -1 and 3 covers the whole viewport without a vertex buffer.
constexpr char gatheringVertexText[] = R"(#version 310 es
void main() { gl_Position = vec4(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1, 0, 1); }
)";
constexpr char gatheringFragmentText[] = R"(#version 310 es
precision highp float;
uniform highp sampler2DMS samples;
uniform ivec2 way;
out vec4 result;
void main() {
    ivec2 at = ivec2(gl_FragCoord.xy) + way;
    result = .25 * (texelFetch(samples, at, 0) + texelFetch(samples, at, 1) + texelFetch(samples, at, 2) +
                    texelFetch(samples, at, 3));
}
)";
}  // namespace

void SmoothStrips::Release() {
    width = 0;
    samples.Release();
    gathered.Release();
}

void SmoothStrips::Begin(int leastWidth) {
    placed.clear();
    left = bottom = top = 0;
    // The width only grows until Release, so images of different sizes don't make the buffer
    // change back and forth.
    width = std::max(width, leastWidth);
    samples.Fit(width, rows);
    if (!samples.Texture()) gathered.Fit(width, rows, true);
    glBindFramebuffer(GL_FRAMEBUFFER, samples.Frame());
}

bool SmoothStrips::HasRoom(Area strip) {
    // Starts a new row above the highest strip so far. With a width of 800, strips of 500 x 100 go
    // to the bottoms 0 and 101; the third would end at 302, beyond the 256 rows. Draw doesn't ask
    // again after emptying the buffer, because a strip is never wider than the image or higher
    // than the buffer.
    if (left + strip.right - strip.left > width) {
        left = 0;
        bottom = top + air;
    }
    return bottom + strip.top - strip.bottom <= rows;
}

void SmoothStrips::Place(Area strip, Area whole) {
    const int wide = strip.right - strip.left, high = strip.top - strip.bottom;
    // The viewport is that of the whole image, moved so that the strip lands at its place in the
    // buffer. A strip from x = 100 that is placed at 20 needs -80. So the caller can draw with the
    // view of the whole image, and the scissor cuts off the rest.
    glViewport(left - strip.left, bottom - strip.bottom, whole.right, whole.top);
    glEnable(GL_SCISSOR_TEST);
    glScissor(left, bottom, wide, high);
    placed.push_back({strip, left, bottom});
    left += wide + air;
    top = std::max(top, bottom + high);
}

void SmoothStrips::Bring(uint32_t into) {
    if (placed.empty()) return;
    if (samples.Texture()) return Gather(into);
    // Only the rows in use are resolved. That has to happen before the strips are copied, as they
    // go to different places.
    CopyArea({0, 0, width, top}, samples.Frame(), gathered.Frame());
    glBindFramebuffer(GL_READ_FRAMEBUFFER, gathered.Frame());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, into);
    for (const Placed& each : placed) {
        const Area& to = each.strip;
        glBlitFramebuffer(each.left, each.bottom, each.left + to.right - to.left, each.bottom + to.top - to.bottom,
                          to.left, to.bottom, to.right, to.top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    }
}

// Merges the samples with a shader of its own. Drivers would also use a program for copying them, but one that they
// don't cache and so compile again at each start.
void SmoothStrips::Gather(uint32_t into) {
    if (!gathering)
        gathering = std::make_unique<Shader>("that gathers samples", gatheringVertexText, gatheringFragmentText);
    gathering->Use();
    glUniform1i(gathering->PlaceOf("samples"), unit);
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(GL_TEXTURE_2D_MULTISAMPLE, samples.Texture());
    glBindFramebuffer(GL_FRAMEBUFFER, into);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    for (const Placed& each : placed) {
        const Area& to = each.strip;
        glViewport(to.left, to.bottom, to.right - to.left, to.top - to.bottom);
        glScissor(to.left, to.bottom, to.right - to.left, to.top - to.bottom);
        // The opposite of the move in Place: with -80, pixel 100 of the image reads its samples at
        // 20.
        glUniform2i(gathering->PlaceOf("way"), each.left - to.left, each.bottom - to.bottom);
        glDrawArrays(GL_TRIANGLES, 0, 3);
    }
    // More strips may follow in the same Draw, and their drawing expects both tests to be on.
    glEnable(GL_DEPTH_TEST);
    glEnable(GL_CULL_FACE);
    glActiveTexture(GL_TEXTURE0);
}

}  // namespace engine

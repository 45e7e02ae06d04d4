/*
 * Redraws a camera's image through a fragment shader, by copying the bound framebuffer into a
 * texture and drawing that back. An effect registers with its camera when enabled. Prepare then
 * loads the shader once and lets Fill pass values, and its count tells whether the image must
 * change. DrawAnew does nothing until Prepare has obtained a usable program.
 */
#include "engine/scene/post_effect.h"

#include "engine/content/content.h"
#include "engine/scene/camera.h"
#include "engine/scene/object.h"

#include <GLES3/gl3.h>
#include <fmt/format.h>

#include <utility>

namespace engine {

namespace {
// Needs no vertex buffer: vertices 0, 1 and 2 get shares (0,0), (2,0) and (0,2), hence positions
// (-1,-1), (3,-1) and (-1,3). This one triangle covers the screen, where share runs from 0 to 1.
constexpr char vertexText[] = R"(#version 300 es
out vec2 share;
void main() {
    share = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.;
    gl_Position = vec4(share * 2. - 1., 0, 1);
}
)";

// Precedes the text of the shader file, which must define Shade, taking and returning a colour,
// and no version line of its own.
constexpr char fragmentText[] = R"(#version 300 es
precision highp float;
in vec2 share;
uniform sampler2D picture;
out vec4 result;
)";

// The leading newline keeps main out of a comment that ends the file without one.
constexpr char mainText[] = "\nvoid main() { result = Shade(texture(picture, share)); }\n";
}  // namespace

void PostEffectBase::Enabled() {
    if (Camera* camera = object.Get<Camera>()) camera->effect = this;
}

void PostEffectBase::Disabled() {
    // Another effect may have taken over the camera since, and must stay.
    if (Camera* camera = object.Get<Camera>(); camera && camera->effect == this) camera->effect = nullptr;
    source.Release();
}

void PostEffectBase::Set(std::string_view name, float value) {
    auto kept = material.values.find(name);
    if (kept == material.values.end()) kept = material.values.emplace(name, Vec4(0)).first;
    // Only a real change counts: going from 1 to 1.2 raises the number once, and repeating 1.2
    // leaves it.
    if (std::exchange(kept->second.x, value) != value) ++changes;
}

uint64_t PostEffectBase::Prepare() {
    // A missing shader is reported once, not in every frame.
    if (!program && shader != triedShader) CheckShaderAndCreateMaterial();
    if (program) Fill();
    return changes;
}

void PostEffectBase::CheckShaderAndCreateMaterial() {
    // Noted before anything can fail, so that Prepare tries again only after the name changes.
    triedShader = shader;
    const auto text = shader.empty() ? std::nullopt : Content::Instance().Require("shaders/" + shader);
    if (!text) return;
    auto made = std::make_unique<Shader>(shader, vertexText, fragmentText + std::string(*text) + mainText);
    if (!made->IsUsable()) return;
    program = std::move(made);
    material.shader = shader;
    ++changes;
}

// ---- drawing

void PostEffectBase::DrawAnew(int width, int height) {
    if (!program) return;
    GLint drawn = 0, vertices = 0;
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &drawn);
    glGetIntegerv(GL_VERTEX_ARRAY_BINDING, &vertices);
    source.Fit(width, height, true);
    // A texture cannot be read reliably while it is being drawn to, hence the copy. The scissor
    // test would also clip the blit, so it goes off first.
    glBindFramebuffer(GL_READ_FRAMEBUFFER, uint32_t(drawn));
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, source.Frame());
    glDisable(GL_SCISSOR_TEST);
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_FRAMEBUFFER, uint32_t(drawn));

    for (const GLenum test : {GL_BLEND, GL_DEPTH_TEST, GL_STENCIL_TEST, GL_CULL_FACE}) glDisable(test);
    program->Use();
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, source.Texture());
    glUniform1i(program->PlaceOf("picture"), 0);
    program->Take(material, 1);
    // The vertices come from their numbers alone, so the caller's vertex array is set aside and
    // bound again afterwards.
    glBindVertexArray(0);
    glDrawArrays(GL_TRIANGLES, 0, 3);
    glBindVertexArray(uint32_t(vertices));
}

// ---- colours

void ColorAdjustEffect::Fill() {
    Set("_Brightness", brightness);
    Set("_Saturation", saturation);
    Set("_Contrast", contrast);
}

}  // namespace engine

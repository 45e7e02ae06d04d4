/*
 * Draws the triangle lists of Dear ImGui with a small shader program, one vertex layout and two
 * buffers that are refilled for each list. The constructor uploads the font picture and hands its
 * texture name to ImGui, whose draw commands later carry it back to Draw(). So an ImGui context
 * and an OpenGL context must both be current before an object is created. Draw() works on
 * whichever framebuffer is bound and leaves its blending, depth, stencil and culling settings in
 * place.
 */
#include "engine/render/overlay_drawing.h"

#include <GLES3/gl3.h>
#include <imgui.h>

#include <cstddef>

namespace engine {

namespace {
// ImGui counts from the upper left with y down, OpenGL from the centre with y up. On a screen of
// 1080 x 1920, position (540, 480) gives (.5, .25), and then (0, .5) after scaling and shifting.
constexpr const char* vertexShader = R"(#version 300 es
uniform vec2 screen;
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
out vec2 fragmentUv;
out vec4 fragmentColor;
void main() {
    fragmentUv = uv;
    fragmentColor = color;
    gl_Position = vec4(position / screen * vec2(2, -2) + vec2(-1, 1), 0, 1);
})";
constexpr const char* fragmentShader = R"(#version 300 es
precision mediump float;
uniform sampler2D picture;
in vec2 fragmentUv;
in vec4 fragmentColor;
out vec4 result;
void main() { result = fragmentColor * texture(picture, fragmentUv); })";

void Attach(GLuint program, GLenum kind, const char* source) {
    const GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
    // An attached shader is only marked for deletion here. It goes away together with the program.
    glDeleteShader(shader);
}

GLuint UploadFont() {
    unsigned char* pixels = nullptr;
    int width = 0, height = 0;
    ImGui::GetIO().Fonts->GetTexDataAsRGBA32(&pixels, &width, &height);
    GLuint texture = 0;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    // The default filter expects mipmaps. Without them the texture would count as incomplete and
    // the overlay would lose its font.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    // Draw() turns this value back into a texture name, so both casts must stay in step.
    ImGui::GetIO().Fonts->SetTexID(reinterpret_cast<ImTextureID>(uintptr_t(texture)));
    return texture;
}
}  // namespace

OverlayDrawing::OverlayDrawing() : program(glCreateProgram()), font(UploadFont()) {
    Attach(program, GL_VERTEX_SHADER, vertexShader);
    Attach(program, GL_FRAGMENT_SHADER, fragmentShader);
    glLinkProgram(program);
    screenPlace = glGetUniformLocation(program, "screen");

    glGenVertexArrays(1, &format);
    glGenBuffers(1, &corners);
    glGenBuffers(1, &indices);
    glBindVertexArray(format);
    glBindBuffer(GL_ARRAY_BUFFER, corners);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
    // Bytes are normalized, so that a colour part of 255 reaches the shader as 1. Floats pass
    // unchanged. The vertex array remembers these settings and the index buffer, but not the
    // binding of GL_ARRAY_BUFFER, which is why Draw() binds `corners` again.
    const auto field = [](GLuint place, GLint count, GLenum type, size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, count, type, type == GL_UNSIGNED_BYTE, sizeof(ImDrawVert),
                              reinterpret_cast<const void*>(offset));
    };
    field(0, 2, GL_FLOAT, offsetof(ImDrawVert, pos));
    field(1, 2, GL_FLOAT, offsetof(ImDrawVert, uv));
    field(2, 4, GL_UNSIGNED_BYTE, offsetof(ImDrawVert, col));
    glBindVertexArray(0);
}

OverlayDrawing::~OverlayDrawing() {
    glDeleteBuffers(1, &corners);
    glDeleteBuffers(1, &indices);
    glDeleteVertexArrays(1, &format);
    glDeleteTextures(1, &font);
    glDeleteProgram(program);
}

void OverlayDrawing::Draw(const ImDrawData& data, float scale) {
    const auto pixels = [scale](float length) { return int(length * scale); };
    const int height = pixels(data.DisplaySize.y);
    glViewport(0, 0, pixels(data.DisplaySize.x), height);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_STENCIL_TEST);
    glDisable(GL_CULL_FACE);
    glEnable(GL_SCISSOR_TEST);
    glEnable(GL_BLEND);
    glBlendEquation(GL_FUNC_ADD);
    // Alpha has its own factors so that an opaque frame stays opaque: alpha .5 over 1 gives .5 + 1
    // * .5 = 1. With GL_SRC_ALPHA it would drop to .75.
    glBlendFuncSeparate(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA, GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glUseProgram(program);
    // The size stays unscaled, as vertices are in window units. The viewport does the scaling.
    glUniform2f(screenPlace, data.DisplaySize.x, data.DisplaySize.y);
    glActiveTexture(GL_TEXTURE0);
    glBindVertexArray(format);
    glBindBuffer(GL_ARRAY_BUFFER, corners);

    for (int i = 0; i < data.CmdListsCount; ++i) {
        const ImDrawList& list = *data.CmdLists[i];
        glBufferData(GL_ARRAY_BUFFER, list.VtxBuffer.size_in_bytes(), list.VtxBuffer.Data, GL_STREAM_DRAW);
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, list.IdxBuffer.size_in_bytes(), list.IdxBuffer.Data, GL_STREAM_DRAW);
        for (const ImDrawCmd& command : list.CmdBuffer) {
            const ImVec4& clip = command.ClipRect;
            // The scissor counts from the bottom, ImGui from the top. With scale 2 and a height of
            // 1200, a clip from y 100 to 150 starts at 1200 - 300 = 900 and is 100 high.
            glScissor(pixels(clip.x), height - pixels(clip.w), pixels(clip.z - clip.x), pixels(clip.w - clip.y));
            glBindTexture(GL_TEXTURE_2D, GLuint(reinterpret_cast<uintptr_t>(command.GetTexID())));
            const GLenum type = sizeof(ImDrawIdx) == 2 ? GL_UNSIGNED_SHORT : GL_UNSIGNED_INT;
            // OpenGL wants the offset in bytes, ImGui counts it in indices.
            glDrawElements(GL_TRIANGLES, GLsizei(command.ElemCount), type,
                           reinterpret_cast<const void*>(command.IdxOffset * sizeof(ImDrawIdx)));
        }
    }
    glBindVertexArray(0);
    // A scissor left on would also clip later clears and copies to the rectangle of the last
    // command.
    glDisable(GL_SCISSOR_TEST);
}

}  // namespace engine

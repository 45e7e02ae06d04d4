/*
 * Keeps the corners and clip scopes of widgets in memory and copies them to OpenGL buffers when
 * they have changed. Two flags collect the changes until Send() uploads the data and clears them.
 * Send() also creates the buffers on first use, so it must run before anything is bound or drawn.
 * All quads share one index buffer, which only grows.
 */
#include "engine/ui/draw_buffers.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <algorithm>
#include <bit>
#include <cstddef>

namespace engine {

namespace {
constexpr size_t bytesPerPage = DrawBuffers::clipScopesPerPage * 2 * sizeof(Vec4);
}

DrawBuffers::~DrawBuffers() {
    // Deleting GL objects needs a current context, so without one the buffers are left alone.
    if (!arrays || !SDL_GL_GetCurrentContext()) return;
    const uint32_t buffers[] = {cornerBuffer, indexBuffer, clipScopeBuffer};
    glDeleteBuffers(3, buffers);
    glDeleteVertexArrays(1, &arrays);
}

bool DrawBuffers::SetClipScopes(std::span<const DrawList::ClipScope> clipScopes) {
    if (clipScopeData.size() != clipScopes.size() * 2) {
        clipScopeData.assign(clipScopes.size() * 2, Vec4(0));
        areClipScopesNew = true;
    }
    for (size_t i = 0; i < clipScopes.size(); ++i) {
        const Vec4 now[] = {clipScopes[i].clip, Vec4(clipScopes[i].alpha)};
        if (std::equal(now, now + 2, &clipScopeData[i * 2])) continue;
        std::copy_n(now, 2, &clipScopeData[i * 2]);
        areClipScopesNew = true;
    }
    // Only Send() clears the flag, so a change that has not been sent yet is reported again.
    return areClipScopesNew;
}

void DrawBuffers::Create() {
    glGenVertexArrays(1, &arrays);
    for (uint32_t* buffer : {&cornerBuffer, &indexBuffer, &clipScopeBuffer}) glGenBuffers(1, buffer);
    glBindVertexArray(arrays);
    // glVertexAttribPointer stores the buffer that is bound at that moment, so the corner buffer
    // must be bound before the inputs are set.
    glBindBuffer(GL_ARRAY_BUFFER, cornerBuffer);
    const auto input = [](int place, int count, GLenum type, bool isShare, size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, count, type, isShare, sizeof(Corner), reinterpret_cast<void*>(offset));
    };
    input(0, 3, GL_FLOAT, false, offsetof(Corner, position));
    input(1, 2, GL_FLOAT, false, offsetof(Corner, uv));
    input(2, 4, GL_UNSIGNED_BYTE, true, offsetof(Corner, color));
    input(3, 4, GL_UNSIGNED_BYTE, true, offsetof(Corner, edge));
    input(4, 2, GL_FLOAT, false, offsetof(Corner, widths));
    glEnableVertexAttribArray(5);
    glVertexAttribIPointer(5, 2, GL_UNSIGNED_SHORT, sizeof(Corner),
                           reinterpret_cast<void*>(offsetof(Corner, clipScope)));
}

void DrawBuffers::SendIndices() {
    const int quads = int(corners.size()) / 4;
    if (quads <= indexedQuads) return;
    // Rounding up to a power of two makes growth rare: 5 quads give indices for 8, and nothing is
    // sent again until there are more than 8.
    indexedQuads = int(std::bit_ceil(unsigned(quads)));
    std::vector<uint32_t> indices;
    indices.reserve(indexedQuads * 6);
    for (uint32_t first = 0; first < uint32_t(indexedQuads) * 4; first += 4)
        for (const uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, indices.size() * sizeof(uint32_t), indices.data(), GL_STATIC_DRAW);
}

void DrawBuffers::Send() {
    if (!areCornersNew && !areClipScopesNew) return;
    if (!arrays) Create();
    // The binding of the index buffer belongs to the vertex array, so this must come before
    // SendIndices().
    Use();
    SendIndices();
    if (std::exchange(areCornersNew, false)) {
        glBindBuffer(GL_ARRAY_BUFFER, cornerBuffer);
        glBufferData(GL_ARRAY_BUFFER, corners.size() * sizeof(Corner), corners.data(), GL_STREAM_DRAW);
    }
    if (std::exchange(areClipScopesNew, false)) {
        // Whole pages are allocated because UseClipScopes() binds a full page even if the last one
        // is partly filled: 513 clip scopes use 16416 bytes and get 2 pages of 16384.
        const size_t used = clipScopeData.size() * sizeof(Vec4), pages = (used + bytesPerPage - 1) / bytesPerPage;
        glBindBuffer(GL_UNIFORM_BUFFER, clipScopeBuffer);
        glBufferData(GL_UNIFORM_BUFFER, pages * bytesPerPage, nullptr, GL_STREAM_DRAW);
        glBufferSubData(GL_UNIFORM_BUFFER, 0, used, clipScopeData.data());
    }
}

void DrawBuffers::Use() const { glBindVertexArray(arrays); }

void DrawBuffers::UseClipScopes(int page) const {
    glBindBufferRange(GL_UNIFORM_BUFFER, 0, clipScopeBuffer, page * bytesPerPage, bytesPerPage);
}

void DrawBuffers::DrawQuads(int firstCorner, int cornerCount) {
    // Six indices stand for four corners, so corner 8 starts at index 12, which is byte 48.
    glDrawElements(GL_TRIANGLES, cornerCount / 4 * 6, GL_UNSIGNED_INT,
                   reinterpret_cast<void*>(size_t(firstCorner) / 4 * 6 * sizeof(uint32_t)));
}

}  // namespace engine

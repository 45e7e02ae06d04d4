#include "engine/ui/draw_buffers.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <algorithm>
#include <bit>
#include <cstddef>

namespace engine {

namespace {
constexpr size_t bytesPerPage = DrawBuffers::enclosuresPerPage * 2 * sizeof(Vec4);
}

DrawBuffers::~DrawBuffers() {
    if (!arrays || !SDL_GL_GetCurrentContext()) return;
    const uint32_t buffers[] = {cornerBuffer, indexBuffer, enclosureBuffer};
    glDeleteBuffers(3, buffers);
    glDeleteVertexArrays(1, &arrays);
}

bool DrawBuffers::SetEnclosures(std::span<const DrawList::Enclosure> enclosures) {
    if (enclosureData.size() != enclosures.size() * 2) {
        enclosureData.assign(enclosures.size() * 2, Vec4(0));
        areEnclosuresNew = true;
    }
    for (size_t i = 0; i < enclosures.size(); ++i) {
        const Vec4 now[] = {enclosures[i].clip, Vec4(enclosures[i].alpha)};
        if (std::equal(now, now + 2, &enclosureData[i * 2])) continue;
        std::copy_n(now, 2, &enclosureData[i * 2]);
        areEnclosuresNew = true;
    }
    return areEnclosuresNew;
}

void DrawBuffers::Create() {
    glGenVertexArrays(1, &arrays);
    for (uint32_t* buffer : {&cornerBuffer, &indexBuffer, &enclosureBuffer}) glGenBuffers(1, buffer);
    glBindVertexArray(arrays);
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
                           reinterpret_cast<void*>(offsetof(Corner, enclosure)));
}

void DrawBuffers::SendIndices() {
    const int quads = int(corners.size()) / 4;
    if (quads <= indexedQuads) return;
    indexedQuads = int(std::bit_ceil(unsigned(quads)));
    std::vector<uint32_t> indices;
    indices.reserve(indexedQuads * 6);
    for (uint32_t first = 0; first < uint32_t(indexedQuads) * 4; first += 4)
        for (const uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, indices.size() * sizeof(uint32_t), indices.data(), GL_STATIC_DRAW);
}

void DrawBuffers::Send() {
    if (!areCornersNew && !areEnclosuresNew) return;
    if (!arrays) Create();
    Use();
    SendIndices();
    if (std::exchange(areCornersNew, false)) {
        glBindBuffer(GL_ARRAY_BUFFER, cornerBuffer);
        glBufferData(GL_ARRAY_BUFFER, corners.size() * sizeof(Corner), corners.data(), GL_STREAM_DRAW);
    }
    if (std::exchange(areEnclosuresNew, false)) {
        const size_t used = enclosureData.size() * sizeof(Vec4), pages = (used + bytesPerPage - 1) / bytesPerPage;
        glBindBuffer(GL_UNIFORM_BUFFER, enclosureBuffer);
        glBufferData(GL_UNIFORM_BUFFER, pages * bytesPerPage, nullptr, GL_STREAM_DRAW);
        glBufferSubData(GL_UNIFORM_BUFFER, 0, used, enclosureData.data());
    }
}

void DrawBuffers::Use() const { glBindVertexArray(arrays); }

void DrawBuffers::UseEnclosures(int page) const {
    glBindBufferRange(GL_UNIFORM_BUFFER, 0, enclosureBuffer, page * bytesPerPage, bytesPerPage);
}

void DrawBuffers::DrawQuads(int firstCorner, int cornerCount) {
    glDrawElements(GL_TRIANGLES, cornerCount / 4 * 6, GL_UNSIGNED_INT,
                   reinterpret_cast<void*>(size_t(firstCorner) / 4 * 6 * sizeof(uint32_t)));
}

}  // namespace engine

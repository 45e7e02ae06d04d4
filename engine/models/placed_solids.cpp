/*
 * Copies the corners of all solids, already transformed and coloured, into one shared array and
 * mirrors it in a vertex buffer. Add reserves ranges for a solid and writes its indices; its
 * corners follow in the next Refresh, which rewrites solids that moved or changed, records the
 * affected areas in `changes` and uploads through Send. Indices stay on this side: Gather collects
 * those of the chosen runs, and DrawGathered uploads and draws them. Remove returns the ranges for
 * reuse.
 */
#include "engine/models/placed_solids.h"

#include "engine/models/models.h"
#include "engine/scene/object.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <algorithm>
#include <cstddef>
#include <cstring>

namespace engine {

PlacedSolids::~PlacedSolids() {
    // Deleting buffers needs a current context.
    if (!cornerBuffer || !SDL_GL_GetCurrentContext()) return;
    const uint32_t buffers[] = {cornerBuffer, indexBuffer};
    glDeleteBuffers(2, buffers);
    glDeleteVertexArrays(2, arrays);
}

int PlacedSolids::Rooms::Take(int size) {
    // Finds the smallest free range that is large enough, but accepts at most a quarter more: a
    // request for 100 takes one of 100 to 125. Otherwise the range is added at the end.
    const auto found = free.lower_bound(size);
    if (found != free.end() && found->first <= size + size / 4) {
        const int first = found->second;
        free.erase(found);
        return first;
    }
    return std::exchange(end, end + size);
}

void PlacedSolids::Add(Solid& solid) {
    if (!solid.model) return;
    if (freeItems.empty()) {
        freeItems.push_back(int(items.size()));
        items.emplace_back();
    }
    solid.item = freeItems.back();
    freeItems.pop_back();
    ++running;
    Item& item = items[solid.item];
    // Resets `placed` to 0, which tells Refresh that the corners have not been written yet.
    item = {};
    item.solid = &solid;
    const ModelPart& part = solid.model->parts[solid.part];
    for (const ModelPiece& piece : part.pieces) {
        item.corners += piece.cornerCount;
        item.indices += piece.indexCount;
    }
    item.firstCorner = cornerRooms.Take(item.corners);
    item.firstIndex = indexRooms.Take(item.indices);
    corners.resize(cornerRooms.end);
    indices.resize(indexRooms.end);
    int corner = item.firstCorner, index = item.firstIndex;
    for (const ModelPiece& piece : part.pieces) {
        // A picture surface without a picture is drawn with the palette.
        const bool hasPicture = piece.surface == ModelSurface::Picture && solid.picture;
        const ModelSurface surface =
            piece.surface == ModelSurface::Picture && !hasPicture ? ModelSurface::Palette : piece.surface;
        item.runs.push_back(
            {surface, index, piece.indexCount, {}, hasPicture ? solid.picture : nullptr, solid.repeats});
        // Indices in the model count from the first corner of their piece, here they count from
        // the start of the shared array. If the item starts at corner 100 and its first piece has
        // 24 corners, index 2 of the second piece becomes 126.
        for (int i = 0; i < piece.indexCount; ++i)
            indices[index++] = uint32_t(corner) + solid.model->indices[piece.firstIndex + i];
        corner += piece.cornerCount;
    }
}

void PlacedSolids::Remove(Solid& solid) {
    if (solid.item < 0) return;
    --running;
    Item& item = items[solid.item];
    // Must come before the item is cleared, because it reads the solid and the box. A solid that
    // was never written has changed nothing in the picture.
    if (item.placed) MarkChange(item);
    cornerRooms.Give(item.firstCorner, item.corners);
    indexRooms.Give(item.firstIndex, item.indices);
    item = {};
    freeItems.push_back(std::exchange(solid.item, -1));
}

void PlacedSolids::Refresh() {
    added = 0;
    for (Item& item : items) {
        if (!item.solid) continue;
        const Solid& solid = *item.solid;
        const uint32_t place = solid.transform.Changes();
        // True if the transform has not changed since the last Refresh, even if the solid has not
        // been written at that place yet.
        const bool isAtRest = std::exchange(item.lastPlace, place) == place;
        const bool looksSame =
            item.placed && item.layer == solid.object.layer && item.throwsShadow == solid.throwsShadow;
        // Skips a solid that is written at its current place, and one that is still moving but has
        // not gone far enough. Once it rests, it is written however small the remaining distance
        // is, so that it ends up exactly in place.
        if (looksSame && (item.placed == place || (!isAtRest && !HasMoved(item)))) continue;
        // The old area is marked with the old box, layer and shadow before they are overwritten,
        // the new area after Write has computed its box.
        if (item.placed)
            MarkChange(item);
        else
            added += item.corners;
        item.layer = solid.object.layer;
        item.throwsShadow = solid.throwsShadow;
        Write(item);
        item.placed = place;
        MarkChange(item);
    }
    Send();
}

void PlacedSolids::MarkChange(const Item& item) {
    const Object* top = &item.solid->object;
    while (top->Parent()) top = top->Parent();
    changes.push_back({item.box, item.layer, item.throwsShadow, top});
}

bool PlacedSolids::HasMoved(const Item& item) const {
    if (leastMove <= 0 || item.layer == apart) return true;
    // Leads from where a point was last written to where it belongs now. The shift of a point is
    // greatest at a corner of the box, so the eight corners stand for the whole solid.
    const Mat4 way = item.solid->transform.Drawn() * glm::inverse(item.world);
    for (int i = 0; i < 8; ++i) {
        const Vec3 corner = item.box.Corner(i), now(way * Vec4(corner, 1));
        // Written as a negation so that a NaN, as from the inverse of a world matrix with zero
        // scale, counts as movement.
        if (!(glm::distance(now, corner) < leastMove)) return true;
    }
    return false;
}

PlacedSolids::Corner PlacedSolids::Place(const ModelCorner& from, const Mat4& world, const glm::mat3& turn,
                                         const Pixels& palette) {
    Corner corner;
    corner.place = Vec3(world * Vec4(from.place, 1));
    const Vec3 normal = turn * Vec3(from.normal[0], from.normal[1], from.normal[2]);
    // Brings the normal back to a length of 127, so that each component fits into int8_t. A zero
    // normal stays zero instead of causing a division by zero.
    const Vec3 whole = normal * (127 / std::max(glm::length(normal), 1e-6f));
    for (int i = 0; i < 3; ++i) corner.normal[i] = int8_t(std::lround(whole[i]));
    corner.open = from.open;
    // The shift divides by 65536, so the result stays below the width: with 64 pixels, 32768 gives
    // 32 and 65535 gives 63.
    const size_t x = size_t(from.uv[0]) * size_t(palette.width) >> 16,
                 y = size_t(from.uv[1]) * size_t(palette.height) >> 16;
    std::memcpy(corner.color, &palette.data[(y * size_t(palette.width) + x) * 4], 4);
    return corner;
}

void PlacedSolids::Write(Item& item) {
    const Solid& solid = *item.solid;
    const Mat4& world = item.world = solid.transform.Drawn();
    // The inverse transpose keeps normals perpendicular to their surfaces when the scale differs
    // between axes.
    const glm::mat3 turn = glm::transpose(glm::inverse(glm::mat3(world)));
    const PalettePtr palette = solid.palette ? solid.palette : Models::Instance().CommonPalette();
    item.box = {};
    Corner* to = &corners[item.firstCorner];
    const ModelPart& part = solid.model->parts[solid.part];
    // Add made one run for each piece in this order and numbered the corners likewise, so runs[k]
    // belongs to pieces[k] and the corners must be written in the same sequence.
    for (size_t k = 0; k < part.pieces.size(); ++k) {
        const ModelPiece& piece = part.pieces[k];
        Bounds& box = item.runs[k].box = {};
        for (int i = 0; i < piece.cornerCount; ++i) {
            const ModelCorner& from = solid.model->corners[piece.firstCorner + i];
            *to = Place(from, world, turn, *palette);
            // The two 16-bit texture coordinates take the four bytes of the colour. Create
            // describes these bytes in both ways.
            if (item.runs[k].picture) std::memcpy(to->color, from.uv, 4);
            box.Add((to++)->place);
        }
        item.box.Add(box);
    }
    newCorners.push_back({item.firstCorner, item.corners});
}

void PlacedSolids::Create() {
    glGenBuffers(1, &cornerBuffer);
    glGenBuffers(1, &indexBuffer);
    glGenVertexArrays(2, arrays);
    // Both vertex arrays read the same buffers and differ only in input 2. The index buffer is
    // bound inside the loop because each vertex array remembers its own.
    for (const bool hasPictures : {false, true}) {
        glBindVertexArray(arrays[hasPictures]);
        glBindBuffer(GL_ARRAY_BUFFER, cornerBuffer);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
        const auto input = [](int place, int count, GLenum type, size_t offset) {
            glEnableVertexAttribArray(place);
            glVertexAttribPointer(place, count, type, true, sizeof(Corner), reinterpret_cast<void*>(offset));
        };
        input(0, 3, GL_FLOAT, offsetof(Corner, place));
        // Four bytes, so `open` arrives as the fourth component of the normal. All integer inputs
        // are normalized: 127 becomes 1.
        input(1, 4, GL_BYTE, offsetof(Corner, normal));
        if (hasPictures)
            input(2, 2, GL_UNSIGNED_SHORT, offsetof(Corner, color));
        else
            input(2, 4, GL_UNSIGNED_BYTE, offsetof(Corner, color));
    }
}

void PlacedSolids::Send() {
    if (newCorners.empty()) return;
    if (!cornerBuffer) Create();
    glBindBuffer(GL_ARRAY_BUFFER, cornerBuffer);
    // A different size needs new storage, so everything is sent. Otherwise only the ranges written
    // since the last call are replaced.
    if (sentCorners != corners.size()) {
        sentCorners = corners.size();
        glBufferData(GL_ARRAY_BUFFER, sentCorners * sizeof(Corner), corners.data(), GL_DYNAMIC_DRAW);
    } else {
        for (const auto& [first, count] : newCorners)
            glBufferSubData(GL_ARRAY_BUFFER, first * sizeof(Corner), count * sizeof(Corner), &corners[first]);
    }
    newCorners.clear();
}

// The pointers are valid only until the next Add, which may move the items.
std::vector<const PlacedSolids::Item*> PlacedSolids::ItemsApart(const Object& model) const {
    std::vector<const Item*> found;
    for (const Item& item : items)
        if (item.solid && item.layer == apart && (&item.solid->object == &model || item.solid->object.IsBelow(model)))
            found.push_back(&item);
    return found;
}

void PlacedSolids::Use(bool withPictures) const { glBindVertexArray(arrays[withPictures]); }

void PlacedSolids::DrawGathered() {
    if (gathered.empty()) return;
    // Goes to the index buffer of the bound vertex array, so Use must be called first. The indices
    // are replaced with each call.
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, gathered.size() * sizeof(uint32_t), gathered.data(), GL_STREAM_DRAW);
    glDrawElements(GL_TRIANGLES, int(gathered.size()), GL_UNSIGNED_INT, nullptr);
    drawn.triangles += int(gathered.size() / 3);
    ++drawn.calls;
    gathered.clear();
}

void PlacedSolids::DrawNothing(bool withPictures) {
    if (!cornerBuffer) Create();
    Use(withPictures);
    const Corner corner{};
    glBindBuffer(GL_ARRAY_BUFFER, cornerBuffer);
    glBufferData(GL_ARRAY_BUFFER, sizeof corner, &corner, GL_STREAM_DRAW);
    // All three indices name the same corner, so the triangle has no area and fills no pixels. It
    // still counts in `drawn`.
    gathered = {0, 0, 0};
    DrawGathered();
}

}  // namespace engine

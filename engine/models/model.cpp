/*
 * Reads, writes and builds models, which consist of parts with pieces that point into shared lists
 * of corners and indices. A file is a header with three sizes, a JSON description of the parts,
 * then the raw corners and indices; Read() checks all sizes and ranges before it reports success.
 * Models made in code pass their triangles through ModelFile::Add(), which cuts them into small
 * pieces and appends them to the last part, so a part has to be added first.
 */
#include "engine/models/model.h"

#include "engine/core/json.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <map>

namespace engine {

namespace {
// The length of the description in bytes, then the numbers of corners and indices. It is copied as
// it lies in memory, so the order and types of these fields are part of the file format.
struct Header {
    uint32_t description, corners, indices;
};

// The result points into the list, so it is only valid until the list changes or ends.
template <class T>
std::string_view Bytes(const std::vector<T>& list) {
    return {reinterpret_cast<const char*>(list.data()), list.size() * sizeof(T)};
}

// Moves the view past what was copied, so successive calls read successive lists. It doesn't check
// the length; the caller must have made sure that enough bytes are left.
template <class T>
void Take(std::string_view& bytes, std::vector<T>& list, size_t count) {
    list.resize(count);
    std::memcpy(list.data(), bytes.data(), count * sizeof(T));
    bytes.remove_prefix(count * sizeof(T));
}
}  // namespace

std::string ModelFile::Write() const {
    const std::string description = ToJson(parts).dump();
    const Header header{uint32_t(description.size()), uint32_t(corners.size()), uint32_t(indices.size())};
    std::string bytes(reinterpret_cast<const char*>(&header), sizeof header);
    return bytes.append(description).append(Bytes(corners)).append(Bytes(indices));
}

bool ModelFile::Read(std::string_view bytes) {
    Header header;
    if (bytes.size() < sizeof header) return false;
    std::memcpy(&header, bytes.data(), sizeof header);
    bytes.remove_prefix(sizeof header);
    // The sum is formed in 64 bits, so large counts in the header can't wrap around to a small
    // size.
    const uint64_t needed = header.description + uint64_t(header.corners) * sizeof(ModelCorner) +
                            uint64_t(header.indices) * sizeof(uint16_t);
    const std::optional<Json> description = ParseJson(bytes.substr(0, header.description));
    if (!description || !FromJson(*description, parts)) return false;
    if (!HaveTheirPlaces()) parts.clear();  // without them, not even boxes can replace the parts
    if (parts.empty() || bytes.size() != needed) return false;
    bytes.remove_prefix(header.description);
    Take(bytes, corners, header.corners);
    Take(bytes, indices, header.indices);
    return IsWhole();
}

bool ModelFile::HaveTheirPlaces() const {
    for (size_t i = 0; i < parts.size(); ++i) {
        const ModelPart& part = parts[i];
        // A parent must come before its children, so one pass in order finds each parent ready.
        // The first part can therefore only have a negative parent.
        if (part.parent >= int(i) || part.place.size() != 3 || part.angles.size() != 3 || part.scale.size() != 3)
            return false;
    }
    return true;
}

bool ModelFile::IsWhole() const {
    // Negative numbers are refused before the conversion to size_t, where the sum of two ints
    // can't overflow. A piece with first 10 and count 5 needs a list of at least 15.
    const auto lies = [](int first, int count, size_t size) {
        return first >= 0 && count >= 0 && size_t(first) + size_t(count) <= size;
    };
    for (const ModelPart& part : parts)
        for (const ModelPiece& piece : part.pieces) {
            if (!lies(piece.firstCorner, piece.cornerCount, corners.size()) ||
                !lies(piece.firstIndex, piece.indexCount, indices.size()))
                return false;
            // Indices count from the first corner of their piece, not from the start of the whole
            // list.
            for (int k = 0; k < piece.indexCount; ++k)
                if (indices[piece.firstIndex + k] >= piece.cornerCount) return false;
        }
    return true;
}

Bounds ModelPart::Box() const {
    if (low.size() != 3 || high.size() != 3) return {};
    return {{low[0], low[1], low[2]}, {high[0], high[1], high[2]}};
}

// Splits long lists in two until a piece has at most 64 triangles: 200 become 100 and 100, then
// four times 50. The caller's triangles are reordered on the way. A piece has at most 192 corners,
// so its indices fit into 16 bits.
void ModelFile::Add(ModelSurface surface, const std::vector<ModelCorner>& from, std::span<ModelTriangle> triangles) {
    constexpr size_t most = 64;
    if (triangles.empty()) return;
    // The sum of the corners is three times the middle, which is good enough for comparing
    // triangles with each other.
    const auto middle = [&](const ModelTriangle& each) {
        return from[each[0]].place + from[each[1]].place + from[each[2]].place;
    };
    if (triangles.size() > most) {
        Bounds middles;
        for (const ModelTriangle& each : triangles) middles.Add(middle(each));
        const Vec3 size = middles.max - middles.min;
        const int side = size.x >= size.y && size.x >= size.z ? 0 : size.y >= size.z ? 1 : 2;
        const size_t half = triangles.size() / 2;
        // Puts the half with the lower middles along the longest side in front, without sorting
        // fully. Each piece so covers a compact region.
        std::ranges::nth_element(triangles, triangles.begin() + ptrdiff_t(half), {},
                                 [&](const ModelTriangle& each) { return middle(each)[side]; });
        Add(surface, from, triangles.first(half));
        return Add(surface, from, triangles.subspan(half));
    }
    ModelPart& part = parts.back();
    Bounds box = part.Box();
    ModelPiece piece{surface, int(corners.size()), 0, int(indices.size()), int(triangles.size() * 3)};
    std::map<size_t, uint16_t> places;
    for (const ModelTriangle& each : triangles)
        for (const size_t corner : each) {
            // The number of corners so far becomes the index of a new one, and a known corner
            // keeps its index. The corners 7, 9, 7 give 0, 1, 0, and only two are stored.
            const auto [place, isNew] = places.emplace(corner, uint16_t(places.size()));
            if (isNew) corners.push_back(from[corner]);
            indices.push_back(place->second);
            box.Add(from[corner].place);
        }
    piece.cornerCount = int(places.size());
    part.pieces.push_back(piece);
    part.low = {box.min.x, box.min.y, box.min.z};
    part.high = {box.max.x, box.max.y, box.max.z};
}

// Replaces the pieces of each part by a box between its low and high corners. Parts with an empty
// box are kept without pieces, so that the parent numbers of the others still fit.
ModelPtr MakeBlocks(std::vector<ModelPart> parts) {
    auto model = std::make_shared<ModelFile>();
    for (ModelPart& part : parts) {
        const Bounds box = part.Box();
        part.pieces.clear();
        model->parts.push_back(std::move(part));
        if (box.IsEmpty()) continue;
        const Vec3 middle = (box.min + box.max) * .5f, half = (box.max - box.min) * .5f;
        std::vector<ModelCorner> corners;
        std::vector<ModelTriangle> triangles;
        for (int side = 0; side < 6; ++side) {
            // The sides 0 to 5 give the axes 0, 0, 1, 1, 2, 2 with alternating direction; side 3
            // is the one toward positive y.
            const int axis = side / 2, way = side % 2 ? 1 : -1;
            for (const Vec2 at : {Vec2(-1, -1), Vec2(-1, 1), Vec2(1, 1), Vec2(1, -1)}) {
                ModelCorner corner{Vec3(0), {0, 0, 0}, 127, {0, 0}};
                corner.place[axis] = float(way);
                // Multiplying by the direction mirrors opposite sides, so the same order of
                // corners runs counterclockwise seen from outside on all six.
                corner.place[(axis + 1) % 3] = at.x * float(way);
                corner.place[(axis + 2) % 3] = at.y;
                corner.place = middle + corner.place * half;
                corner.normal[axis] = int8_t(127 * way);
                corners.push_back(corner);
            }
            // Each side has four corners of its own, because corners at an edge need different
            // normals. A box has 24 corners and 12 triangles, which fit into one piece.
            const size_t first = size_t(side) * 4;
            triangles.push_back({first, first + 2, first + 1});
            triangles.push_back({first, first + 3, first + 2});
        }
        model->Add(ModelSurface::Palette, corners, triangles);
    }
    return model;
}

ModelPtr MakeBlock(const Bounds& box) {
    ModelPart part;
    part.low = {box.min.x, box.min.y, box.min.z};
    part.high = {box.max.x, box.max.y, box.max.z};
    return MakeBlocks({part});
}

// Takes three places per triangle and ignores one or two left over at the end. Corners without a
// uv get (0, 0).
ModelPtr MakeMesh(ModelSurface surface, std::span<const Vec3> places, std::span<const Vec2> uvs) {
    std::vector<ModelCorner> corners;
    std::vector<ModelTriangle> triangles;
    for (size_t i = 0; i + 2 < places.size(); i += 3) {
        const Vec3 across = glm::cross(places[i + 1] - places[i], places[i + 2] - places[i]);
        // Scales the normal to a length of 127, the range of int8_t. The lower limit avoids a
        // division by zero, so a triangle without area gets a zero normal.
        const Vec3 normal = across * (127 / std::max(glm::length(across), 1e-9f));
        for (size_t k = i; k < i + 3; ++k) {
            // The range 0 to 1 is stored as 0 to 65535, with fractions cut off: .5 becomes 32767.
            // Values outside are clamped, so a texture can't repeat.
            const Vec2 uv = glm::clamp(k < uvs.size() ? uvs[k] : Vec2(0), 0.f, 1.f) * 65535.f;
            corners.push_back(
                {places[k],
                 {int8_t(std::lround(normal.x)), int8_t(std::lround(normal.y)), int8_t(std::lround(normal.z))},
                 127,
                 {uint16_t(uv.x), uint16_t(uv.y)}});
        }
        triangles.push_back({i, i + 1, i + 2});
    }
    auto model = std::make_shared<ModelFile>();
    model->parts.emplace_back();
    model->Add(surface, corners, triangles);
    return model;
}

}  // namespace engine

#include "engine/models/model.h"

#include "engine/core/json.h"

#include <cstring>

namespace engine {

namespace {
struct Header {
    uint32_t description, corners, indices;
};

template <class T>
std::string_view Bytes(const std::vector<T>& list) {
    return {reinterpret_cast<const char*>(list.data()), list.size() * sizeof(T)};
}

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
    const uint64_t needed = header.description + uint64_t(header.corners) * sizeof(ModelCorner) +
                            uint64_t(header.indices) * sizeof(uint16_t);
    if (bytes.size() != needed) return false;
    const std::optional<Json> description = ParseJson(bytes.substr(0, header.description));
    if (!description || !FromJson(*description, parts)) return false;
    bytes.remove_prefix(header.description);
    Take(bytes, corners, header.corners);
    Take(bytes, indices, header.indices);
    if (!IsWhole()) return false;
    Measure();
    return true;
}

bool ModelFile::IsWhole() const {
    const auto lies = [](int first, int count, size_t size) {
        return first >= 0 && count >= 0 && size_t(first) + size_t(count) <= size;
    };
    for (size_t i = 0; i < parts.size(); ++i) {
        const ModelPart& part = parts[i];
        if (part.parent >= int(i) || part.place.size() != 3 || part.angles.size() != 3 || part.scale.size() != 3)
            return false;
        for (const ModelPiece& piece : part.pieces) {
            if (!lies(piece.firstCorner, piece.cornerCount, corners.size()) ||
                !lies(piece.firstIndex, piece.indexCount, indices.size()))
                return false;
            for (int k = 0; k < piece.indexCount; ++k)
                if (indices[piece.firstIndex + k] >= piece.cornerCount) return false;
        }
    }
    return !parts.empty();
}

void ModelFile::Measure() {
    for (ModelPart& part : parts) {
        part.box = {};
        for (const ModelPiece& piece : part.pieces)
            for (int i = 0; i < piece.cornerCount; ++i) part.box.Add(corners[piece.firstCorner + i].place);
    }
}

ModelPtr MakeBlock(const Bounds& box) {
    auto model = std::make_shared<ModelFile>();
    model->parts.emplace_back().pieces.push_back({ModelSurface::Palette, 0, 24, 0, 36});
    const Vec3 middle = (box.min + box.max) * .5f, half = (box.max - box.min) * .5f;
    for (int side = 0; side < 6; ++side) {
        const int axis = side / 2, way = side % 2 ? 1 : -1;
        for (const Vec2 at : {Vec2(-1, -1), Vec2(-1, 1), Vec2(1, 1), Vec2(1, -1)}) {
            ModelCorner corner{Vec3(0), {0, 0, 0}, 127, {0, 0}};
            corner.place[axis] = float(way);
            corner.place[(axis + 1) % 3] = at.x * float(way);
            corner.place[(axis + 2) % 3] = at.y;
            corner.place = middle + corner.place * half;
            corner.normal[axis] = int8_t(127 * way);
            model->corners.push_back(corner);
        }
        for (const int corner : {0, 2, 1, 0, 3, 2}) model->indices.push_back(uint16_t(side * 4 + corner));
    }
    model->Measure();
    return model;
}

}  // namespace engine

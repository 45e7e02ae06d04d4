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
    return true;
}

}  // namespace engine

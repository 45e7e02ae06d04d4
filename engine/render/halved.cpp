#include "engine/render/halved.h"

#include <algorithm>
#include <cassert>

namespace engine {

namespace {
constexpr size_t parts = 4;  ///< red, green, blue, alpha

/// Two neighbouring rows or columns, and the weight of the second one, out of 256. With an odd length the weights
/// change from one end to the other, so that the image isn't shifted.
struct Pair {
    int first, second, share;
};

std::vector<Pair> PairsOf(int length) {
    const int half = std::max(length / 2, 1);
    std::vector<Pair> pairs;
    for (int i = 0; i < half; ++i) {
        const float place = (float(i) + .5f) * float(length) / float(half) - .5f;
        const int first = int(place);
        pairs.push_back({first, std::min(first + 1, length - 1), int((place - float(first)) * 256 + .5f)});
    }
    return pairs;
}
}  // namespace

Pixels Halved(const Pixels& whole) {
    assert(whole.channels == parts);
    const std::vector<Pair> columns = PairsOf(whole.width), rows = PairsOf(whole.height);
    const size_t length = size_t(whole.width) * parts;
    Pixels half{int(columns.size()), int(rows.size()), int(parts), {}};
    if (whole.data.empty()) return half;
    half.data.resize(columns.size() * rows.size() * parts);
    std::vector<uint16_t> row(length);
    uint8_t* to = half.data.data();
    for (const Pair& pair : rows) {
        const uint8_t* upper = &whole.data[size_t(pair.first) * length];
        const uint8_t* lower = &whole.data[size_t(pair.second) * length];
        const int share = pair.share;
        for (size_t i = 0; i < length; ++i) row[i] = uint16_t(upper[i] * (256 - share) + lower[i] * share);
        for (const Pair& column : columns) {
            const uint16_t* left = &row[size_t(column.first) * parts];
            const uint16_t* right = &row[size_t(column.second) * parts];
            for (size_t i = 0; i < parts; ++i)
                to[i] = uint8_t((left[i] * (256 - column.share) + right[i] * column.share + 32768) >> 16);
            to += parts;
        }
    }
    return half;
}

}  // namespace engine

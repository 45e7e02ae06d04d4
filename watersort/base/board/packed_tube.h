#pragma once
#include "watersort/base/board/tube.h"

#include <algorithm>
#include <bit>
#include <cstdint>
#include <vector>

namespace watersort {

/// A tube in eight bytes, with the bottom unit in the lowest one. Searches use it to try thousands of boards quickly.
struct PackedTube {
    uint64_t units = 0;

    PackedTube() = default;
    explicit PackedTube(const Tube& tube) {
        for (int i = 0; i < tube.Count(); ++i) units |= uint64_t(tube.units[i].colour) << (8 * i);
    }

    int Count() const { return (71 - std::countl_zero(units)) / 8; }
    int At(int slot) const { return int(units >> (8 * slot) & 255); }
    int Bottom() const { return At(0); }
    int Top() const { return units ? At(Count() - 1) : 0; }
    int TopRun() const {
        const int count = Count();
        int run = count > 0;
        while (run < count && At(count - 1 - run) == At(count - 1)) ++run;
        return run;
    }
    int BottomRun() const {
        const int count = Count();
        int run = count > 0;
        while (run < count && At(run) == At(0)) ++run;
        return run;
    }
    bool IsPure() const { return TopRun() == Count(); }

    void PushTop(int colour, int amount) {
        for (int count = Count(), end = count + amount; count < end; ++count) units |= uint64_t(colour) << (8 * count);
    }
    void PushBottom(int colour, int amount) {
        for (; amount > 0; --amount) units = units << 8 | uint64_t(colour);
    }
    void PopTop(int amount) { units &= ~(~uint64_t(0) << (8 * (Count() - amount))); }
    void PopBottom(int amount) { units >>= 8 * amount; }

    /// Hashes the content to 64 bits. The sum over all tubes identifies a board, regardless of their order.
    uint64_t Hash() const {
        uint64_t hash = units + 0x9e3779b97f4a7c15;
        hash = (hash ^ hash >> 30) * 0xbf58476d1ce4e5b9;
        hash = (hash ^ hash >> 27) * 0x94d049bb133111eb;
        return hash ^ hash >> 31;
    }

    bool operator==(const PackedTube&) const = default;
};

/// Returns the hash of a board. It does not depend on the order of the tubes.
inline uint64_t BoardKey(const std::vector<PackedTube>& tubes) {
    uint64_t key = 0;
    for (const PackedTube tube : tubes) key += tube.Hash();
    return key;
}

inline bool IsComplete(const std::vector<PackedTube>& tubes, int capacity) {
    return std::ranges::all_of(tubes, [&](PackedTube tube) { return !tube.units || tube.TopRun() == capacity; });
}

}  // namespace watersort

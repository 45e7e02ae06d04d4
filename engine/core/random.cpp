#include "engine/core/random.h"

namespace engine {

Random& Random::Shared() {
    static Random shared{std::random_device{}()};
    return shared;
}

// The standard library's distributions differ between machines. With these a seed means the same everywhere.
int Random::Int(int least, int most) {
    if (most <= least) return least;
    const uint64_t count = uint64_t(int64_t(most) - least) + 1;
    const uint64_t fair = max() - max() % count;
    uint64_t value = generator();
    while (value >= fair) value = generator();
    return int(least + int64_t(value % count));
}

float Random::Float(float least, float most) {
    return least + (most - least) * float(double(generator() >> 11) / double(1ull << 53));
}

}  // namespace engine

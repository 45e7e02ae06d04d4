#pragma once
#include <cstdint>
#include <random>

namespace engine {

/// A random number generator. The same seed gives the same numbers. A solver or level generator has its own.
class Random {
public:
    explicit Random(uint64_t seed) : generator(seed) {}

    /// Returns the generator that the whole game shares. Its seed is random until Seed is called.
    static Random& Shared();
    void Seed(uint64_t seed) { generator.seed(seed); }

    /// Returns a random whole number from `least` to `most`, both included.
    int Int(int least, int most);
    float Float(float least, float most);

    using result_type = uint64_t;
    static constexpr uint64_t min() { return std::mt19937_64::min(); }
    static constexpr uint64_t max() { return std::mt19937_64::max(); }
    uint64_t operator()() { return generator(); }

private:
    std::mt19937_64 generator;
};

}  // namespace engine

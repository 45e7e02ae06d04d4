#pragma once
#include <cstdint>
#include <random>
#include <string>
#include <utility>
#include <vector>

namespace levels {

/// The random numbers that the shipped yards were generated with. A seed gives the same numbers on every machine,
/// forever.
class Dice {
public:
    explicit Dice(const std::string& seed);
    explicit Dice(uint32_t seed) : Dice(std::vector{seed}) {}

    /// From 0 up to, not including, 1.
    double Share();
    /// 0 ... count - 1.
    int Below(int count);
    /// Returns a number from `from` to `to`, both included.
    int Between(int from, int to) { return from + Below(to - from + 1); }

    template <class T>
    const T& Choose(const std::vector<T>& from) {
        return from[size_t(Below(int(from.size())))];
    }
    template <class T>
    void Shuffle(std::vector<T>& all) {
        for (size_t i = all.size(); i-- > 1;) std::swap(all[i], all[size_t(Below(int(i) + 1))]);
    }
    /// Returns `count` of the elements, each at most once.
    template <class T>
    std::vector<T> Draw(std::vector<T> from, int count) {
        std::vector<T> drawn;
        for (; count > 0; --count) {
            T& each = from[size_t(Below(int(from.size())))];
            drawn.push_back(each);
            each = from.back();
            from.pop_back();
        }
        return drawn;
    }

private:
    explicit Dice(const std::vector<uint32_t>& key);

    std::mt19937 engine;
};

}  // namespace levels

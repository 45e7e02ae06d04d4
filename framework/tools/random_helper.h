#pragma once
#include "engine/core/enum_names.h"
#include "engine/core/random.h"
#include "framework/framework.h"

#include <span>
#include <utility>
#include <vector>

namespace framework {

/// Base class for rows that are selected at random: the larger its weight, the more likely is a row.
struct RandomObject {
    int Weight = 0;
};

/// Random selections for the games, all from the same random source.
class RandomHelper {
public:
    /// Returns a number from min to max, both included.
    static int Random(int min, int max) { return engine::Random::Shared().Int(min, max); }
    /// Returns a number from a range of two values, or the value if there is only one.
    static int Random(std::span<const int> range) { return range.size() > 1 ? Random(range[0], range[1]) : range[0]; }
    static bool RandomPercent(int percent) { return Random(0, 99) < percent; }

    template <class T>
    static const T& Pick(const std::vector<T>& list) {
        return list[Random(0, int(list.size()) - 1)];
    }

    /// Returns a random value of an enumeration with a name table.
    template <Named Enum>
    static Enum RandomEnum() {
        const auto values = NamesOf(Enum());
        return values[size_t(Random(0, int(values.size()) - 1))].first;
    }

    /// Returns `count` different numbers from min up to but not including max, in random order. Logs a message and
    /// returns nothing if the range is too small.
    static std::vector<int> Randoms(int count, int min, int max);

    /// Returns a random row by weight, or the first one if all weights are 0. Logs an error and returns nullptr if
    /// there are no rows.
    template <class Row>
    static const Row* GetRandomWeight(const std::vector<Row>& rows) {
        const int place = PlaceByWeight(WeightsOf(rows));
        return place < 0 ? nullptr : &rows[place];
    }
    /// Returns `count` different rows, heavier ones more likely. If `count` is the number of rows, they keep their
    /// order; if it is larger, the result is empty.
    template <class Row>
    static std::vector<Row> GetRandomWeight(const std::vector<Row>& rows, int count) {
        std::vector<Row> drawn;
        for (const int place : PlacesByWeight(WeightsOf(rows), count)) drawn.push_back(rows[place]);
        return drawn;
    }

    /// Returns up to `num` random elements, each at most once.
    template <class T>
    static std::vector<T> RandomGetNum(std::vector<T> list, int num) {
        std::vector<T> drawn;
        for (; num > 0 && !list.empty(); --num) {
            std::swap(list[Random(0, int(list.size()) - 1)], list.back());
            drawn.push_back(std::move(list.back()));
            list.pop_back();
        }
        return drawn;
    }

    /// Shuffles a list. Leaves lists of two elements unchanged, and never ends by swapping the first two: levels and
    /// rewards are tuned to that.
    template <class T>
    static void Shuffle(std::vector<T>& list) {
        for (int i = int(list.size()) - 1; i >= 2; --i) std::swap(list[i], list[Random(0, i - 1)]);
    }

private:
    template <class Row>
    static std::vector<int> WeightsOf(const std::vector<Row>& rows) {
        std::vector<int> weights;
        for (const Row& row : rows) weights.push_back(row.Weight);
        return weights;
    }
    static int PlaceByWeight(const std::vector<int>& weights);
    static std::vector<int> PlacesByWeight(const std::vector<int>& weights, int count);
};

}  // namespace framework

#pragma once
#include "engine/core/enum_names.h"
#include "engine/core/random.h"
#include "framework/framework.h"

#include <span>
#include <utility>
#include <vector>

namespace framework {

/// A row that takes part in draws by weight.
struct RandomObject {
    int Weight = 0;
};

/// The draws of the games, all from the one source of chance.
class RandomHelper {
public:
    /// Both ends included.
    static int Random(int min, int max) { return engine::Random::Shared().Int(min, max); }
    /// From a pair of ends, or a single value.
    static int Random(std::span<const int> range) { return range.size() > 1 ? Random(range[0], range[1]) : range[0]; }
    static bool RandomPercent(int percent) { return Random(0, 99) < percent; }

    template <class T>
    static const T& Pick(const std::vector<T>& list) {
        return list[Random(0, int(list.size()) - 1)];
    }

    /// Any of the values of an enumeration that has names.
    template <Named Enum>
    static Enum RandomEnum() {
        const auto values = NamesOf(Enum());
        return values[size_t(Random(0, int(values.size()) - 1))].first;
    }

    /// `count` different numbers from min up to but without max, in the order drawn; none, with a line, when there
    /// aren't that many.
    static std::vector<int> Randoms(int count, int min, int max);

    /// One of the rows, the likelier the heavier; the first when none weighs anything.
    template <class Row>
    static const Row* GetRandomWeight(const std::vector<Row>& rows) {
        const int place = PlaceByWeight(WeightsOf(rows));
        return place < 0 ? nullptr : &rows[place];
    }
    /// `count` different rows, heavier ones more likely. All of them are given in their own order, and too many wanted
    /// are none.
    template <class Row>
    static std::vector<Row> GetRandomWeight(const std::vector<Row>& rows, int count) {
        std::vector<Row> drawn;
        for (const int place : PlacesByWeight(WeightsOf(rows), count)) drawn.push_back(rows[place]);
        return drawn;
    }

    /// Up to `num` elements, each at most once.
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

    /// The games' own way to mix. It leaves two elements as they are, and never swaps the first two at its end: levels
    /// and rewards are tuned to that.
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

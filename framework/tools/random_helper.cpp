/*
 * Draws numbers and list places for the templates in the header. Weighted draws work on places
 * instead of rows, so this code needn't know the row type. A single draw splits the total weight
 * into sections, while a draw of several sorts all places by a random score.
 */
#include "framework/tools/random_helper.h"

#include "framework/log/c_log.h"

#include <algorithm>
#include <numeric>

namespace framework {

std::vector<int> RandomHelper::Randoms(int count, int min, int max) {
    if (max - min < count) {
        CLog::GFDefaultLog(fmt::format("随机次数[{}]大于区间值[{}]", count, max - min));
        return {};
    }
    std::vector<int> pool(std::max(0, max - min));
    std::iota(pool.begin(), pool.end(), min);
    return RandomGetNum(std::move(pool), count);
}

int RandomHelper::PlaceByWeight(const std::vector<int>& weights) {
    if (weights.empty()) {
        CLog::Error("权重随机集合不能为空");
        return -1;
    }
    const int total = std::accumulate(weights.begin(), weights.end(), 0);
    // With weights 2, 0 and 3, `rest` is 0 to 4: 0 and 1 give place 0, 2 to 4 give place 2, and
    // the weight 0 is never drawn.
    int rest = total > 0 ? Random(0, total - 1) : 0;
    for (size_t i = 0; i < weights.size(); ++i)
        if ((rest -= weights[i]) < 0) return int(i);
    return 0;
}

std::vector<int> RandomHelper::PlacesByWeight(const std::vector<int>& weights, int count) {
    const int size = int(weights.size());
    if (count <= 0 || count > size) return {};
    std::vector<int> places(size);
    std::iota(places.begin(), places.end(), 0);
    if (count == size) return places;

    // Starting at `size` keeps the random range valid if all weights are 0. Weights 1 and 9 give a
    // total of 12, thus scores of 1 to 12 and 9 to 20.
    const int total = std::accumulate(weights.begin(), weights.end(), size);
    std::vector<int64_t> scores;
    for (const int weight : weights) scores.push_back(int64_t(weight) + Random(0, total - 1));
    std::ranges::sort(places, std::greater(), [&](int place) { return scores[place]; });
    places.resize(count);
    return places;
}

}  // namespace framework

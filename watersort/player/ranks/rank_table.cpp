/*
 * Answers questions about ranks from whichever of three tables the current process configuration
 * selects. Both public functions fetch the rows through Climb on each call, so they follow a
 * change of that choice.
 */
#include "watersort/player/ranks/rank_table.h"

#include "common/tables/table.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"

#include <algorithm>

namespace watersort {

namespace {
std::vector<const RankSubConfig*> Climb() {
    std::vector<const RankSubConfig*> climb;
    const auto take = [&](const auto& table) {
        for (const RankSubConfig& row : table) climb.push_back(&row);
    };
    switch (ProcessControl::Instance().curDyProcessConfig.rankSubConfig) {
        case RankSubConfigType::RankSubAConfig: take(TableOf<RankSubAConfig>()); break;
        case RankSubConfigType::RankSubBConfig: take(TableOf<RankSubBConfig>()); break;
        default: take(TableOf<RankSubConfig>());
    }
    // Both callers rely on this order: back() is the row with the highest id, and searches start
    // at the lowest.
    std::ranges::sort(climb, {}, &RankSubConfig::id);
    return climb;
}
}  // namespace

int PlayerInitRank() {
    const auto climb = Climb();
    return climb.empty() ? 1 : climb.back()->areaValue;
}

int GetRandomRankDownNum(int rank) {
    const auto climb = Climb();
    if (climb.empty()) return RandomHelper::Random(1, 2);
    // Takes the first row whose areaValue reaches the rank. With areaValues 10, 50 and 100, rank
    // 30 uses the row of 50, and rank 500 falls back to the last row.
    auto row = std::ranges::find_if(climb, [&](const auto* each) { return each->areaValue >= rank; });
    const std::vector<int>& range = (row == climb.end() ? climb.back() : *row)->randValue;
    return range.empty() ? 1 : RandomHelper::Random(range);
}

}  // namespace watersort

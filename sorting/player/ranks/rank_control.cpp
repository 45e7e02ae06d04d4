#include "sorting/player/ranks/rank_control.h"

#include "common/tables/table.h"
#include "engine/core/clock.h"
#include "engine/core/random.h"
#include "framework/data/data_manager_pool.h"

#include <algorithm>

namespace sorting {

namespace {

RankData& Record() { return DataManagerPool::Of<RankManager>().data; }

/// A draw from the band in which the rank lies; the last one has no end.
int Draw(int rank, std::vector<int> RankSubConfig::* range) {
    const auto& bands = TableOf<RankSubConfig>();
    const RankSubConfig* band = bands.First([&](const RankSubConfig& each) { return each.areaValue >= rank; });
    if (!band && !bands.IsEmpty()) band = &*(bands.end() - 1);
    const bool isWhole = band && (band->*range).size() == 2;
    return isWhole ? Random::Shared().Int((band->*range)[0], (band->*range)[1]) : 1;
}

int Today() {
    constexpr int64_t day = 86'400'000;
    return int(Clock::WallTime() / day);
}

}  // namespace

void RankControl::OnInit() {
    RankData& record = Record();
    const auto& bands = TableOf<RankSubConfig>();
    if (record.playerCurRank <= 0) record = {bands.IsEmpty() ? 1 : (bands.end() - 1)->areaValue, 0, Today()};
    Drift();
}

/// A clock that was set back costs nothing, and after a month the place is kept.
void RankControl::Drift() {
    constexpr int mostDays = 30;
    RankData& record = Record();
    const int days = std::clamp(Today() - record.lastDay, 0, mostDays);
    for (int i = 0; i < days; ++i) record.playerCurRank += Draw(record.playerCurRank, &RankSubConfig::randDownValue);
    record.lastDay = Today();
}

int RankControl::CurPlayerRank() const { return Record().playerCurRank; }
int64_t RankControl::CurPlayerScore() const { return Record().curPlayerScore; }

int RankControl::Climb(int stars) {
    constexpr int pointsPerStar = 100;
    RankData& record = Record();
    record.curPlayerScore += std::max(stars, 0) * pointsPerStar;
    const int gain = std::min(Draw(record.playerCurRank, &RankSubConfig::randValue), record.playerCurRank - 1);
    record.playerCurRank -= gain;
    return gain;
}

}  // namespace sorting

#include "watersort/player/ranks/dymic_rank_info.h"

#include "framework/tools/random_helper.h"
#include "watersort/player/ranks/rivals.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr int point = 100;

/// Gives each place a gardener. Nobody stands in a list twice.
std::vector<RankItemData> Settle(const std::vector<RankPlace>& places) {
    const std::vector<std::string> gardeners = RandAIInfo(int(places.size()));
    std::vector<RankItemData> rows;
    for (size_t i = 0; i < places.size(); ++i) {
        const std::string gardener = i < gardeners.size() ? gardeners[i] : ";";
        const size_t headEnd = gardener.find(';');
        rows.push_back({.rankIndex = places[i].rank,
                        .countryN = gardener.substr(0, headEnd),
                        .name = gardener.substr(headEnd + 1),
                        .score = BigNumExtension::BigToString(places[i].score)});
    }
    return rows;
}
}  // namespace

DymicRankInfo::DymicRankInfo(std::span<const int> gap, int maxClimbRows)
    : gap{gap.empty() ? 1 : gap.front(), gap.empty() ? 1 : gap.back()}, maxClimbRows(maxClimbRows) {}

void DymicRankInfo::AddRowsUp(Places& rows, int count, RankPlace from, const std::optional<BigInteger>& limit) const {
    for (; count > 0; --count) {
        from.score += RandomHelper::Random(gap.least, gap.most) * point;
        if (limit) from.score = std::min(from.score, *limit);
        --from.rank;
        rows.push_back(from);
    }
}

void DymicRankInfo::AddRowsDown(Places& rows, int count, RankPlace from, Gap gap, const BigInteger& limit) {
    const auto lowest = std::ptrdiff_t(rows.size());
    for (; count > 0; --count) {
        from.score -= RandomHelper::Random(gap.least, gap.most) * point;
        from.score = std::max(from.score, limit);
        ++from.rank;
        rows.push_back(from);
    }
    std::reverse(rows.begin() + lowest, rows.end());
}

std::vector<RankItemData> DymicRankInfo::InitRandomRankInfo(int total, const RankPlace& place,
                                                            const RankItemData& player, int upCount) const {
    Places rows;
    AddRowsDown(rows, std::max(total - place.rank, total - upCount), place, gap, 0);
    const auto below = std::ptrdiff_t(rows.size());
    AddRowsUp(rows, std::min(upCount, place.rank) - 1, place);
    std::vector<RankItemData> list = Settle(rows);
    list.insert(list.begin() + below, player);
    return list;
}

std::vector<RankItemData> DymicRankInfo::InitRandomRankInfo(int showNum, const RankPlace& old,
                                                            const RankPlace& now) const {
    if (showNum < 1 || old.rank < 1 || now.rank < 1) return {};
    const int half = showNum / 2, climb = std::max(old.rank - now.rank, 0);

    Places rows;
    AddRowsDown(rows, std::max(showNum - old.rank, half) + 1, {old.rank - 1, old.score}, gap, 0);
    const int aboveOld = std::clamp(climb - half, 0, half);
    AddRowsUp(rows, aboveOld, old, now.score);
    // Those whom the player has just passed lie close behind him.
    const BigInteger passed = aboveOld > 0 ? rows.back().score : old.score;
    AddRowsDown(rows, std::min(climb - aboveOld, maxClimbRows), {now.rank - 1, now.score}, {0, gap.least}, passed);
    AddRowsUp(rows, std::min(half, now.rank - 1), now);
    return Settle(rows);
}

}  // namespace watersort

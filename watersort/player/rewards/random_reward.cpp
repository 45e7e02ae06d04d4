/*
 * Draws rewards from a table row by weight and returns them as ranges, whose amounts are rolled
 * only when Amount is called. A draw always returns `count` entries, with a few coins wherever
 * nothing can be drawn.
 */
#include "watersort/player/rewards/random_reward.h"

#include "common/tables/table.h"
#include "framework/log/c_log.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/player/items/prop_data.h"

namespace watersort {

namespace {
// Least and most are equal, so this always pays exactly 10 coins.
constexpr RewardRange consolation{ItemType::Coin, 10, 10};

struct Chance : RandomObject {
    RewardRange reward;
};

/// Reads {kind, least, most, weight}. If the build has no bottom taps, the player gets shuffles instead.
RewardRange ReadReward(const std::vector<int>& row) {
    // Needs at least three numbers, which both callers check. The weight is left to the caller, as
    // BestAward has no use for one.
    const auto type = ItemType(row[0]);
    return {type == ItemType::AddTap && Features().isUseReTap ? ItemType::RearrItem : type, row[1], row[2]};
}
}  // namespace

int RewardRange::Amount() const { return RandomHelper::Random(least, most); }

std::vector<RewardRange> InitRandomReward(int award, bool isForVideo, int count) {
    constexpr int usual = 1001;
    const NormalAwardConfig* row = TableOf<NormalAwardConfig>().Find(award);
    if (!row) {
        CLog::Error(fmt::format("NormalAwardConfig has no row {}", award));
        // This row may be missing too; then `row` stays null and each draw gives the consolation.
        row = TableOf<NormalAwardConfig>().Find(usual);
    }

    // Rewards without exactly four numbers are skipped. IsKnown is asked about the type after the
    // replacement, so for a swapped tap it is the shuffle that must be known.
    std::vector<Chance> chances;
    if (row)
        for (const ListArrayInt& each : isForVideo ? row->ADAwards : row->FreeAwards)
            if (each.datas.size() == 4 && IsKnown(ReadReward(each.datas).type))
                chances.push_back({{each.datas[3]}, ReadReward(each.datas)});

    std::vector<RewardRange> drawn;
    for (int i = 0; i < count; ++i) {
        const Chance* chance = chances.empty() ? nullptr : RandomHelper::GetRandomWeight(chances);
        drawn.push_back(chance ? chance->reward : consolation);
    }
    const bool hasBest = row && row->BestTime == (isForVideo ? 2 : 1) && row->BestAward.size() >= 3;
    // Overwrites one of the drawn rewards at random instead of adding one, so the number stays
    // `count`.
    if (hasBest && count > 0) drawn[RandomHelper::Random(0, count - 1)] = ReadReward(row->BestAward);
    return drawn;
}

std::vector<RewardRange> InitRandomReward(std::span<const int> awards, bool isForVideo, int count) {
    // Without any ids, 0 is looked up, and if the table has no such row, the usual one is used.
    return InitRandomReward(awards.empty() ? 0 : awards[RandomHelper::Random(0, int(awards.size()) - 1)], isForVideo,
                            count);
}

}  // namespace watersort

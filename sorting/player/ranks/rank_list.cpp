/*
 * Invents the ranks and scores around the player as plain numbers, without names or flags. Random
 * gaps in stars are drawn and sorted first, then Above and Below turn them into places counted
 * outwards from a starting place. StaticRank joins these around a player who stays put, and
 * DymicRank chains several runs into the path of a climb, each run starting from the score that
 * the last one reached.
 */
#include "sorting/player/ranks/rank_list.h"

#include "common/tables/record.h"
#include "framework/tools/random_helper.h"

#include <algorithm>
#include <functional>
#include <optional>

namespace sorting {

namespace {

/// Returns random gaps in stars, the smallest first. Small gaps are more likely, and none repeats as long as there are
/// enough different ones.
std::vector<int> DrawGaps(int count, const std::vector<int>& range) {
    struct Gap : RandomObject {
        int stars = 0;
    };
    std::vector<Gap> all;
    const int least = range.empty() ? 1 : range.front(), most = range.empty() ? 1 : std::max(least, range.back());
    // A gap of 1 star weighs 9, a gap of 5 weighs 5, and gaps from 9 up weigh 1, so that large
    // ones remain possible.
    for (int i = least; i <= most; ++i) all.push_back({{std::max(10 - i, 1)}, i});
    std::vector<int> gaps;
    // One round draws at most as many gaps as the range has. For 5 gaps from a range of 1 to 3, a
    // second round adds 2 more, which repeat earlier ones.
    while (int(gaps.size()) < count)
        for (const Gap& gap : RandomHelper::GetRandomWeight(all, std::min(count - int(gaps.size()), int(all.size()))))
            gaps.push_back(gap.stars);
    std::ranges::sort(gaps);
    return gaps;
}

/// Returns random gaps in stars, the smallest first. Each is about twice the one before, but all stay below `limit`.
std::vector<int> DrawGrowingGaps(int count, std::optional<int64_t> limit) {
    constexpr int64_t largestStep = 5;
    // The step stays below the limit: a limit of 3 gives step 2, and no limit gives 5. A limit of
    // 1 or less leaves no room, so all gaps become 0 and the places share one score.
    const int step = int(std::clamp<int64_t>(limit.value_or(largestStep + 1) - 1, 0, largestStep));
    if (step == 0) return std::vector<int>(size_t(std::max(count, 0)));
    std::vector<int> gaps;
    for (int gap = 0; int(gaps.size()) < count; gaps.push_back(gap)) {
        gap = gap == 0 ? RandomHelper::Random(1, step) : gap + RandomHelper::Random(gap, gap + step - 1);
        // A gap that reaches the limit starts again from a small one. This breaks the ascending
        // order, which is why the gaps are sorted at the end.
        if (limit && gap >= *limit) gap = RandomHelper::Random(1, step);
    }
    std::ranges::sort(gaps);
    return gaps;
}

/// Returns the places above a player, the nearest first.
std::vector<RankPlace> Above(const RankPlace& from, const std::vector<int>& gaps) {
    // Each gap is measured from the starting place, not from the neighbour, so the gaps must be
    // ascending for scores to rise with the rank.
    std::vector<RankPlace> places;
    for (const int gap : gaps)
        places.push_back({from.rank - int(places.size()) - 1, from.score + gap * RankPlace::star});
    return places;
}
std::vector<RankPlace> Below(const RankPlace& from, const std::vector<int>& gaps) {
    std::vector<RankPlace> places;
    for (const int gap : gaps)
        places.push_back(
            {from.rank + int(places.size()) + 1, std::max<int64_t>(from.score - gap * RankPlace::star, 0)});
    return places;
}

}  // namespace

const NewRankSettingConfig& RankSetting() { return RecordOf<NewRankSettingConfig>(); }

std::vector<RankPlace> StaticRank(RankPlace player, int above, int below, const NewRankSettingConfig& setting) {
    // At rank 2 with 3 wanted on each side, only 1 fits above, so 5 go below and the list keeps
    // its 7 places.
    const int up = std::min(player.rank - 1, above);
    std::vector<RankPlace> list = Above(player, DrawGaps(up, setting.HM_RankGapRag));
    std::ranges::reverse(list);
    player.isPlayer = true;
    list.push_back(player);
    std::ranges::copy(Below(player, DrawGaps(above + below - up, setting.HM_RankGapRag)), std::back_inserter(list));
    return list;
}

// Needs a climb of at least one place. From rank 20 to 10 with `shown` 7 and at most 5 passed one
// by one, the list holds three places below, the player at 20, rivals at 19 to 15, then 13 to 11,
// the rival at 10, and 9 to 7 above. Rank 14 is left out.
std::vector<RankPlace> DymicRank(const RankRise& rise, int shown, const NewRankSettingConfig& setting) {
    const auto& [before, now] = rise;
    const int passed = rise.Places() - 1, half = shown / 2;
    // The 2 stands for the player and the rival at the new rank. Climbing from 2 to 1 with `shown`
    // 7 has nothing above, so 5 places below fill the list.
    const int above = std::min(half, now.rank - 1), below = std::max(half, shown - 2 - passed - above);
    const int oneByOne = std::min(setting.rankAnimUpMaxNum, passed);

    std::vector<RankPlace> list = Below(before, DrawGrowingGaps(below, {}));
    std::ranges::reverse(list);
    list.push_back({before.rank, before.score, true});
    const auto add = [&](const std::vector<RankPlace>& places) { std::ranges::copy(places, std::back_inserter(list)); };
    // Reads the end of the list, so it has to be called afresh for each run. As a limit for the
    // gaps, it keeps passed rivals from overtaking the player's new score.
    const auto starsLeft = [&] { return (now.score - list.back().score) / RankPlace::star; };
    add(Above(before, DrawGrowingGaps(oneByOne, starsLeft())));
    // Leaves out the middle of a long climb.
    const int last = std::min(above, passed - oneByOne);
    add(Above({now.rank + last + 1, list.back().score}, DrawGrowingGaps(last, starsLeft())));
    // Keeps the last passed rival a star behind the player, but never behind the rival before. The
    // latter matters if the climb earned no stars.
    const int64_t most = std::max(now.score - RankPlace::star, list.back().score);
    list.push_back(
        {now.rank, std::min(list.back().score + DrawGrowingGaps(1, starsLeft()).front() * RankPlace::star, most)});
    add(Above(now, DrawGrowingGaps(above, {})));
    return list;
}

}  // namespace sorting

/*
 * Builds lists of gardeners around the player, from the lowest place to the highest. Both versions
 * of InitRandomRankInfo() collect places with AddRowsDown() and AddRowsUp(), then Settle() gives
 * each place a picture and a name. Neighbours is shared by the lists, so each one depends on those
 * made before it. Ranks count the gardeners alone until the player is inserted, so a gardener
 * below the player has a rank one smaller than the one shown.
 */
#include "watersort/player/ranks/dymic_rank_info.h"

#include "common/base/single_class.h"
#include "framework/tools/random_helper.h"
#include "watersort/player/ranks/rivals.h"

#include <algorithm>
#include <cstdlib>
#include <map>
#include <set>

namespace watersort {

namespace {
constexpr int point = 100;

/// Remembers the gardeners around the player, so that the next list shows them again. They are identified by their rank
/// among the gardeners without the player, which stays the same when the player passes them.
struct Neighbours : SingleClass<Neighbours> {
    struct Gardener {
        std::string info;  ///< "picture;name"
        BigInteger score;
    };
    std::map<int, Gardener> byPlace;

    const BigInteger* ScoreAt(int place) const {
        const auto found = byPlace.find(place);
        return found == byPlace.end() ? nullptr : &found->second.score;
    }
};

// Without a semicolon, find() returns npos, which becomes 0 when 1 is added, so the whole text is
// the name.
std::string_view NameOf(std::string_view info) { return info.substr(info.find(';') + 1); }

/// Assigns a gardener to each place. All gardeners in a list have different names.
std::vector<RankItemData> Settle(const std::vector<RankPlace>& places) {
    constexpr int memory = 50;  ///< distance in places from which gardeners are forgotten
    std::map<int, Neighbours::Gardener>& known = Neighbours::Instance().byPlace;
    std::set<std::string_view> taken;
    for (const auto& [place, gardener] : known) taken.insert(NameOf(gardener.info));
    // Asks for enough that known names can't use up the list: with 7 places and 12 known names it
    // requests 19, so at least 7 are new if all of them differ.
    std::vector<std::string> others = RandAIInfo(int(places.size() + taken.size()));
    std::ranges::partition(others, [&](const std::string& each) { return taken.contains(NameOf(each)); });  // used last

    std::vector<RankItemData> rows;
    for (const RankPlace& place : places) {
        // Creates an empty entry for a place not seen before. A known gardener keeps picture and
        // name, and only the score is replaced.
        Neighbours::Gardener& gardener = known[place.rank];
        gardener.score = place.score;
        if (gardener.info.empty() && !others.empty()) {
            gardener.info = others.back();
            others.pop_back();
        }
        rows.push_back({.rankIndex = place.rank,
                        .countryN = gardener.info.substr(0, gardener.info.find(';')),
                        .name = std::string(NameOf(gardener.info)),
                        .score = BigNumExtension::BigToString(place.score)});
    }
    if (!places.empty())
        std::erase_if(known, [&](const auto& each) { return std::abs(each.first - places.back().rank) > memory; });
    return rows;
}
}  // namespace

DymicRankInfo::DymicRankInfo(std::span<const int> gap, int maxClimbRows)
    : gap{gap.empty() ? 1 : gap.front(), gap.empty() ? 1 : gap.back()}, maxClimbRows(maxClimbRows) {}

void DymicRankInfo::AddRowsUp(Places& rows, int count, RankPlace from, const std::optional<BigInteger>& limit) const {
    for (; count > 0; --count) {
        --from.rank;
        // A remembered score is used only if it is above that of the row below. Otherwise a gap is
        // added: 500 with a gap of 3 points becomes 800.
        const BigInteger* known = Neighbours::Instance().ScoreAt(from.rank);
        from.score =
            known && *known > from.score ? *known : from.score + RandomHelper::Random(gap.least, gap.most) * point;
        if (limit) from.score = std::min(from.score, *limit);
        rows.push_back(from);
    }
}

void DymicRankInfo::AddRowsDown(Places& rows, int count, RankPlace from, Gap gap, const BigInteger& limit) {
    const auto lowest = std::ptrdiff_t(rows.size());
    for (; count > 0; --count) {
        ++from.rank;
        const BigInteger* known = Neighbours::Instance().ScoreAt(from.rank);
        from.score =
            known && *known <= from.score ? *known : from.score - RandomHelper::Random(gap.least, gap.most) * point;
        from.score = std::max(from.score, limit);
        rows.push_back(from);
    }
    // The new rows were added from the top down, such as 10, 11, 12. Reversing only these gives
    // 12, 11, 10 and leaves earlier rows in place.
    std::reverse(rows.begin() + lowest, rows.end());
}

std::vector<RankItemData> DymicRankInfo::InitRandomRankInfo(int total, const RankPlace& place,
                                                            const RankItemData& player, int upCount) const {
    Places rows;
    // With 7 rows, rank 3 and an upCount of 4, this adds gardeners 6 to 3. Gardeners 2 and 1
    // follow above, and the player makes 7. Rows missing at the top are made up for below.
    AddRowsDown(rows, std::max(total - place.rank, total - upCount), {place.rank - 1, place.score}, gap, 0);
    const auto below = std::ptrdiff_t(rows.size());
    AddRowsUp(rows, std::min(upCount, place.rank) - 1, place);
    std::vector<RankItemData> list = Settle(rows);
    for (auto row = list.begin(); row != list.begin() + below; ++row) ++row->rankIndex;  // the player is above them
    list.insert(list.begin() + below, player);
    return list;
}

std::vector<RankItemData> DymicRankInfo::InitRandomRankInfo(int showNum, const RankPlace& old,
                                                            const RankPlace& now) const {
    if (showNum < 1 || old.rank < 1 || now.rank < 1) return {};
    const int half = showNum / 2, climb = std::max(old.rank - now.rank, 0);

    Places rows;
    AddRowsDown(rows, std::max(showNum - old.rank, half) + 1, {old.rank - 1, old.score}, gap, 0);
    // For showNum 7, a climb from 100 to 80 and at most 10 rows: gardeners 103 to 100 are below,
    // 99 to 97 follow here, then 89 to 80, and 79 to 77 above the player. Ranks 96 to 90 are left
    // out.
    const int aboveOld = std::clamp(climb - half, 0, half);
    AddRowsUp(rows, aboveOld, old, now.score);
    // The gardeners that the player has just passed are only a few points behind.
    const BigInteger passed = aboveOld > 0 ? rows.back().score : old.score;
    AddRowsDown(rows, std::min(climb - aboveOld, maxClimbRows), {now.rank - 1, now.score}, {0, gap.least}, passed);
    AddRowsUp(rows, std::min(half, now.rank - 1), now);
    return Settle(rows);
}

}  // namespace watersort

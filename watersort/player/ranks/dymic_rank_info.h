#pragma once
#include "framework/tools/big_num.h"
#include "watersort/player/ranks/rank_item_data.h"

#include <optional>
#include <span>
#include <vector>

namespace watersort {

struct RankPlace {
    int rank = 0;
    BigInteger score;  ///< in hundredths of a point
};

/// Generates the rivals around the player in the ranks. Those that the player has already seen there are shown again.
/// All lists begin with the lowest place.
class DymicRankInfo {
public:
    /// `gap` contains the least and the most points between two neighbours in a list. `maxClimbRows` is the most rows
    /// that the player passes when a list shows their climb.
    DymicRankInfo(std::span<const int> gap, int maxClimbRows);

    /// Returns `total` rows including the player's, with `upCount` - 1 of them above the player, or fewer near the top.
    std::vector<RankItemData> InitRandomRankInfo(int total, const RankPlace& place, const RankItemData& player,
                                                 int upCount) const;
    /// Returns the rivals that the player passes on the way from one place to another, for a list that shows `showNum`
    /// rows. The player is not included.
    std::vector<RankItemData> InitRandomRankInfo(int showNum, const RankPlace& old, const RankPlace& now) const;

private:
    using Places = std::vector<RankPlace>;
    struct Gap {
        int least, most;
    };

    void AddRowsUp(Places& rows, int count, RankPlace from, const std::optional<BigInteger>& limit = {}) const;
    static void AddRowsDown(Places& rows, int count, RankPlace from, Gap gap, const BigInteger& limit);

    Gap gap;
    int maxClimbRows;
};

}  // namespace watersort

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

/// Makes up the gardeners around the player; whom he has seen there he meets again. All lists begin with the lowest
/// place.
class DymicRankInfo {
public:
    /// Least and most points between two neighbours; a climb passes so many rows at most.
    DymicRankInfo(std::span<const int> gap, int maxClimbRows);

    /// `total` rows with the player among them; above him `upCount` - 1, as long as there are so many.
    std::vector<RankItemData> InitRandomRankInfo(int total, const RankPlace& place, const RankItemData& player,
                                                 int upCount) const;
    /// Who is passed on the way from one place to another, in a list that shows `showNum` rows. The player is not among
    /// them.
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

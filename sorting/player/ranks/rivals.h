#pragma once
#include "sorting/player/ranks/rank_list.h"

#include <string>

namespace sorting {

/// A row of the list of ranks.
struct RankItemData {
    RankPlace place;
    std::string countryN;  ///< the picture of a flag
    std::string name;
};

/// Gives each place an invented gardener, and the player his own. Whom he has seen near him he meets again, and no name
/// comes twice as long as there are enough.
std::vector<RankItemData> Settle(const std::vector<RankPlace>& places, const std::string& playerFlag);

}  // namespace sorting

#pragma once
#include "sorting/player/ranks/rank_list.h"

#include <string>

namespace sorting {

/// A row of the rank list.
struct RankItemData {
    RankPlace place;
    std::string countryN;  ///< sprite of the flag
    std::string name;
};

/// Gives each place an invented gardener, except the player's own. Gardeners who were near the player before appear
/// again, and no name repeats as long as there are enough.
std::vector<RankItemData> Settle(const std::vector<RankPlace>& places, const std::string& playerFlag);

}  // namespace sorting

#pragma once
#include "sorting/player/ranks/rank_list.h"

#include <string>

namespace sorting {

/// A row of the ranking list.
struct RankItemData {
    RankPlace place;
    std::string countryN;  ///< sprite of the flag
    std::string name;
};

/// Returns a row for each place, with an invented name and flag for everybody but the player. Rivals who were near the
/// player before keep theirs, and no name repeats as long as there are enough.
std::vector<RankItemData> Settle(const std::vector<RankPlace>& places, const std::string& playerFlag);

}  // namespace sorting

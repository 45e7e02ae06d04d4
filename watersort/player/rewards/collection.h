#pragma once
#include "common/base/single_class.h"
#include "watersort/player/rewards/reward_mv_puzzle_show.h"

#include <functional>
#include <vector>

namespace watersort {

/// The things won in a year, the latest first.
struct CollectedYear {
    int year = 0;
    std::vector<CollectedThing> things;
};

enum class CollectionSide { Pictures = 1, Trophies };

/// The player's collection. Each mode that adds to it sets the functions of its shelf. Without any shelf there is no
/// page for the collection.
struct Collection : SingleClass<Collection> {
    struct Shelf {
        std::function<bool()> isOpen;
        std::function<std::vector<CollectedYear>()>
            years;  ///< returns what the player has won in each year, the latest year first

        bool IsThere() const { return isOpen && isOpen(); }
    };
    Shelf pictures, trophies;
};

}  // namespace watersort

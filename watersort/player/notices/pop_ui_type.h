#pragma once
#include "engine/core/args.h"
#include "watersort/watersort.h"

#include <string_view>
#include <tuple>

namespace watersort {

/// Something that may wait for the player at home. Whoever has it to tell keeps it beside his code:
///
///     constexpr PopUIType gardenerWaits{25, "SpecialGiftUI"};
///     constexpr PopUIType boxWon{14, "GetTreaseKeyUI", "TreasureTipUI", [] { return Args(BoxTip::FindKey); }};
struct PopUIType {
    int place;                       ///< the smallest comes first. A search for PopUIType shows the others
    std::string_view name;           ///< for the log
    std::string_view screen = name;  ///< opens with it
    Args (*args)() = nullptr;        ///< with which the screen is opened
    bool opensVisit = false;         ///< what a player is given before anything else when he comes home

    bool operator<(const PopUIType& other) const { return std::tie(place, name) < std::tie(other.place, other.name); }
};

}  // namespace watersort

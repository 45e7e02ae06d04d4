#pragma once
#include "engine/core/args.h"
#include "watersort/watersort.h"

#include <string_view>
#include <tuple>

namespace watersort {

/// A pop-up that can wait for the player at home. It is defined beside the code that adds it:
///
///     constexpr PopUIType gardenerWaits{25, "SpecialGiftUI"};
///     constexpr PopUIType boxWon{14, "GetTreaseKeyUI", "TreasureTipUI", [] { return Args(BoxTip::FindKey); }};
struct PopUIType {
    int place;                       ///< position in the queue, smallest first; search for PopUIType to see the others
    std::string_view name;           ///< identifies the pop-up, also in the log
    std::string_view screen = name;  ///< name of the screen that opens
    Args (*args)() = nullptr;        ///< creates the arguments of the screen
    bool opensVisit = false;         ///< comes before all others when the player comes home

    bool operator<(const PopUIType& other) const { return std::tie(place, name) < std::tie(other.place, other.name); }
};

}  // namespace watersort

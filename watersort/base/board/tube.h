#pragma once
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// A row of the table of waters; 0 is no colour.
using Colour = int;

struct Unit {
    Colour colour = 0;
    bool isHidden = false;  ///< the player has not seen its colour yet

    bool operator==(const Unit&) const = default;
};

/// What one tube or stick holds, bottom first.
struct Tube {
    /// No level has larger ones.
    static constexpr int maxCapacity = 8;

    int capacity = 4;
    std::vector<Unit> units;

    int Count() const { return int(units.size()); }
    int Room() const { return capacity - Count(); }
    bool IsEmpty() const { return units.empty(); }
    bool IsFull() const { return Room() <= 0; }

    Colour Top() const { return IsEmpty() ? 0 : units.back().colour; }
    Colour Bottom() const { return IsEmpty() ? 0 : units.front().colour; }
    /// How many units of one colour lie together at that end.
    int TopRun() const;
    int BottomRun() const;

    /// No two colours in it.
    bool IsPure() const { return TopRun() == Count(); }
    bool IsFilled() const { return IsFull() && IsPure(); }
    /// Nothing is left to do here.
    bool IsComplete() const { return IsEmpty() || IsFilled(); }

    /// The player sees the run at that end from now on.
    void RevealTop();
    void RevealBottom();

    bool operator==(const Tube&) const = default;
};

}  // namespace watersort

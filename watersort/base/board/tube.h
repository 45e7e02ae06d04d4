#pragma once
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// The id of a row in WaterColorConfig; 0 is no colour.
using Colour = int;

struct Unit {
    Colour colour = 0;
    bool isHidden = false;  ///< the player has not seen its colour yet

    bool operator==(const Unit&) const = default;
};

/// The content of one tube or stick, bottom first.
struct Tube {
    /// The most units that a tube of any level can hold.
    static constexpr int maxCapacity = 8;

    int capacity = 4;
    std::vector<Unit> units;

    int Count() const { return int(units.size()); }
    int Room() const { return capacity - Count(); }
    bool IsEmpty() const { return units.empty(); }
    bool IsFull() const { return Room() <= 0; }

    Colour Top() const { return IsEmpty() ? 0 : units.back().colour; }
    Colour Bottom() const { return IsEmpty() ? 0 : units.front().colour; }
    /// Returns how many units of the same colour follow each other at the top, or at the bottom.
    int TopRun() const;
    int BottomRun() const;

    /// Whether it contains at most one colour.
    bool IsPure() const { return TopRun() == Count(); }
    bool IsFilled() const { return IsFull() && IsPure(); }
    /// Whether the tube is empty, or full of a single colour.
    bool IsComplete() const { return IsEmpty() || IsFilled(); }

    /// Reveals the hidden units of the colour at the top, or at the bottom.
    void RevealTop();
    void RevealBottom();

    bool operator==(const Tube&) const = default;
};

}  // namespace watersort

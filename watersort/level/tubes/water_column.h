#pragma once
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// One unit of water as it is drawn. While it is being poured, it is split between two tubes.
struct WaterItem {
    Colour colour = 0;
    float fill = 1;
    bool isHidden = false;  ///< a cover shows in place of its colour

    bool operator==(const WaterItem&) const = default;
};

/// The water of a tube as it is drawn, from bottom to top. During a pour it lags behind the record.
class WaterColumn {
public:
    const std::vector<WaterItem>& Items() const { return items; }
    float Amount() const;
    /// Returns 0 if there is no water.
    Colour Top() const { return items.empty() ? 0 : items.back().colour; }

    void Sync(const Tube& tube);
    /// Whether the water equals that of the record.
    bool Matches(const Tube& tube) const;

    void Add(Colour colour, float amount);
    void TakeFromTop(float amount);
    void TakeFromBottom(float amount);

private:
    std::vector<WaterItem> items;
};

}  // namespace watersort

#pragma once
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// One unit of water as it is drawn. While it is being poured, it is split between two tubes.
struct WaterItem {
    Colour colour = 0;
    float fill = 1;
    bool isHidden = false;  ///< whether a cover hides its colour

    bool operator==(const WaterItem&) const = default;
};

/// The water that is currently drawn in a tube, from bottom to top. During a pour it lags behind the Board, which
/// already contains the result.
class WaterColumn {
public:
    const std::vector<WaterItem>& Items() const { return items; }
    float Amount() const;
    /// Returns the uppermost colour, or 0 if there is no water.
    Colour Top() const { return items.empty() ? 0 : items.back().colour; }

    void Sync(const Tube& tube);
    /// Whether the water that is drawn equals the contents of `tube`.
    bool Matches(const Tube& tube) const;

    void Add(Colour colour, float amount);
    void TakeFromTop(float amount);
    void TakeFromBottom(float amount);

private:
    std::vector<WaterItem> items;
};

}  // namespace watersort

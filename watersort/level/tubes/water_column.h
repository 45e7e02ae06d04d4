#pragma once
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// One unit of water as it is seen: while it is poured it is partly here and partly there.
struct WaterItem {
    Colour colour = 0;
    float fill = 1;
    bool isHidden = false;  ///< a cover shows in place of its colour

    bool operator==(const WaterItem&) const = default;
};

/// The water of one tube as it is seen, bottom first. It follows the record, which is ahead of it during a pour.
class WaterColumn {
public:
    const std::vector<WaterItem>& Items() const { return items; }
    float Amount() const;
    /// 0 without water.
    Colour Top() const { return items.empty() ? 0 : items.back().colour; }

    void Sync(const Tube& tube);
    /// Whether it shows what the record says.
    bool Matches(const Tube& tube) const;

    void Add(Colour colour, float amount);
    void TakeFromTop(float amount);
    void TakeFromBottom(float amount);

private:
    std::vector<WaterItem> items;
};

}  // namespace watersort

/*
 * Keeps the drawn water as a list of partly or wholly filled units, from bottom to top. Sync()
 * copies a tube from the board, and pours then change the list in small amounts through Add() and
 * the two Take methods. Remainders up to `speck` are dropped, so rounding errors leave no thin
 * slices.
 */
#include "watersort/level/tubes/water_column.h"

#include <algorithm>
#include <numeric>

namespace watersort {

namespace {
/// Tolerance for comparing amounts with 0 and 1.
constexpr float speck = 1e-3f;

std::vector<WaterItem> ItemsOf(const Tube& tube) {
    std::vector<WaterItem> items;
    for (const Unit& unit : tube.units) items.push_back({unit.colour, 1, unit.isHidden});
    return items;
}
}  // namespace

float WaterColumn::Amount() const {
    return std::accumulate(items.begin(), items.end(), 0.f,
                           [](float sum, const WaterItem& item) { return sum + item.fill; });
}

void WaterColumn::Sync(const Tube& tube) { items = ItemsOf(tube); }
// Fills are compared exactly with 1, so a column with a partly poured unit doesn't match.
bool WaterColumn::Matches(const Tube& tube) const { return items == ItemsOf(tube); }

// Adding 2.5 to a top unit of the same colour filled to .6 gives it .4, then makes units of 1, 1
// and .1.
void WaterColumn::Add(Colour colour, float amount) {
    while (amount > speck) {
        if (items.empty() || items.back().colour != colour || items.back().fill > 1 - speck)
            items.push_back({colour, 0});
        WaterItem& top = items.back();
        const float added = std::min(amount, 1 - top.fill);
        top.fill += added;
        amount -= added;
    }
}

// Taking 1.5 from three full units removes the top one and leaves the next at .5. Asking for more
// than there is empties the column.
void WaterColumn::TakeFromTop(float amount) {
    while (amount > 0 && !items.empty()) {
        WaterItem& top = items.back();
        const float taken = std::min(amount, top.fill);
        top.fill -= taken;
        amount -= taken;
        if (top.fill > speck) return;
        items.pop_back();
    }
}

void WaterColumn::TakeFromBottom(float amount) {
    while (amount > 0 && !items.empty()) {
        WaterItem& bottom = items.front();
        const float taken = std::min(amount, bottom.fill);
        bottom.fill -= taken;
        amount -= taken;
        if (bottom.fill > speck) return;
        items.erase(items.begin());
    }
}

}  // namespace watersort

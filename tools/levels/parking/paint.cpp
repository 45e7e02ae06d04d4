/*
 * Colours the cars of a yard so that touching cars differ as long as the palette allows it, and
 * spreads the colours evenly. Paint takes the cars in order and sees the colours given so far, so
 * earlier cars limit later ones.
 */
#include "tools/levels/parking/paint.h"

#include <algorithm>
#include <numeric>

namespace levels::courtyard {

namespace {
constexpr int rare = 7;  ///< the last colour, meant for full yards

std::vector<int> FirstColours(int count) {
    std::vector<int> colours(static_cast<size_t>(count));
    std::iota(colours.begin(), colours.end(), 0);
    return colours;
}

std::vector<int> Without(std::vector<int> colours, const std::vector<int>& taken) {
    std::erase_if(colours, [&](int colour) { return std::ranges::find(taken, colour) != taken.end(); });
    return colours;
}
}  // namespace

// Pairs compare by count first and then by the random share, which settles ties. With colours 1,
// 2, 3 and taken 1, 1, 2 the result is 3. There must be at least one colour.
int LeastTaken(const std::vector<int>& colours, const std::vector<int>& taken, Dice& dice) {
    std::vector<std::pair<std::pair<long, double>, int>> turns;
    for (const int colour : colours) turns.push_back({{std::ranges::count(taken, colour), dice.Share()}, colour});
    return std::ranges::min(turns).second;
}

bool AreNear(const ParkedCar& one, const ParkedCar& other) {
    return one.at.x <= other.at.x + other.Wide() && other.at.x <= one.at.x + one.Wide() &&
           one.at.y <= other.at.y + other.High() && other.at.y <= one.at.y + one.High();
}

void Paint(Layout& layout, Pattern pattern, Dice& dice) {
    std::vector<Layout::Car>& cars = layout.cars;
    const int count = int(cars.size());
    const std::vector<int> all = FirstColours(rare + 1);
    // 12 cars share 6 colours; from 15 cars on there are 7, and above 20 cars the rare one may be
    // among them.
    const std::vector<int> choice = dice.Draw(FirstColours(count > 20 ? rare + 1 : rare), std::min(7, 4 + count / 5));
    for (Layout::Car& car : cars) {
        if (car.colour >= 0) continue;
        const ParkedCar partner = layout.PartnerOf(car.place, pattern);
        std::vector<int> taken, near;
        // The partner gets the same colour, so its neighbours count as well.
        for (const auto& [other, colour] : cars) {
            if (colour < 0) continue;
            taken.push_back(colour);
            if (AreNear(car.place, other) || AreNear(partner, other)) near.push_back(colour);
        }
        std::vector<int> free = Without(choice, near);
        // Falls back to the colours left out of the choice, and accepts a neighbour's colour if
        // even those are used up.
        if (free.empty()) free = Without(all, near);
        car.colour = LeastTaken(free.empty() ? choice : free, taken, dice);
        for (auto& [other, colour] : cars)
            if (other.at == partner.at) colour = car.colour;
    }
}

}  // namespace levels::courtyard

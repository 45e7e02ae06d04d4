#include "tools/levels/parking/maker.h"

#include "tools/levels/parking/paint.h"
#include "tools/levels/parking/picture.h"
#include "tools/levels/parking/rating.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <map>

namespace levels::courtyard {

namespace {

struct Grade {
    int tries;
    double place;  ///< position among all layouts found, from 0 for the easiest to 1 for the hardest
};
const std::map<std::string, Grade> grades = {
    {"light", {150, .15}}, {"steady", {300, .5}}, {"hard", {900, .95}}, {"very hard", {1800, 1}}};

struct Found {
    Layout layout;
    double fullness, hardness;
};

std::vector<Found> FindLayouts(const LevelPlan& plan, Dice& dice) {
    const int tries = plan.makeRoom > 0 ? 60000 * plan.makeRoom : grades.at(plan.grade).tries;
    constexpr size_t enough = 6;  ///< layouts in which cars have to make room, which are rare
    std::vector<Found> found;
    for (int i = 0; i < tries && (plan.makeRoom == 0 || found.size() < enough); ++i) {
        auto layout = LayOut(plan, dice);
        if (!layout) continue;
        const Yard yard = layout->Cells();
        if (SolveAsPlanned(yard, plan.makeRoom).empty()) continue;
        const double fullness = layout->Fullness();
        found.push_back({std::move(*layout), fullness, Search(yard) + Depth(yard, plan.makeRoom) / 4.});
    }
    return found;
}

/// Returns the layout of the planned difficulty among the fuller half.
std::optional<Layout> Choose(std::vector<Found> found, const LevelPlan& plan) {
    if (found.empty()) return std::nullopt;
    std::vector<double> fullness;
    for (const Found& each : found) fullness.push_back(each.fullness);
    std::ranges::sort(fullness, std::greater());
    std::erase_if(found, [least = fullness[found.size() / 2]](const Found& each) { return each.fullness < least; });
    std::ranges::stable_sort(found, {}, &Found::hardness);
    return std::move(found[size_t(double(found.size() - 1) * grades.at(plan.grade).place)].layout);
}

/// Turns each car towards the end by which it could leave if it were alone. If both ends or none would do, chance
/// decides.
void Turn(Layout& layout, Dice& dice) {
    for (Layout::Car& car : layout.cars) {
        Yard yard = layout.Walls();
        const int number = yard.AddCar(car.place);
        const int forwards = yard.Forwards(number);
        const bool canLeave = yard.CanLeave(number, forwards), canLeaveBackwards = yard.CanLeave(number, -forwards);
        car.place.isTurned = canLeave != canLeaveBackwards ? canLeaveBackwards : dice.Share() < .5;
    }
}

}  // namespace

std::optional<Layout> Make(const LevelPlan& plan, int seed) {
    constexpr int attempts = 20;
    for (int attempt = 0; attempt < attempts; ++attempt) {
        Dice dice(fmt::format("{} {} {}", seed, plan.level, attempt));
        std::optional<Layout> layout;
        if (!plan.picture.empty()) {
            layout = LayOutPicture(plan, dice);
        } else {
            layout = Choose(FindLayouts(plan, dice), plan);
            if (!layout) continue;
            Paint(*layout, plan.pattern, dice);
        }
        Turn(*layout, dice);
        if (FollowHints(layout->Cells())) return layout;
    }
    return std::nullopt;
}

}  // namespace levels::courtyard

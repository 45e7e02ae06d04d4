/*
 * Tests the yards against their plans and gathers the broken rules as lines of text instead of
 * stopping at the first. CheckYard handles one yard, in parallel with others, and returns its
 * problems with its Shape. Check then joins the results in plan order and compares the shapes to
 * find yards that repeat. An exception while checking a yard ends the whole check without a
 * report.
 */
#include "tools/levels/parking/check.h"

#include "tools/levels/parallel.h"
#include "tools/levels/parking/rating.h"
#include "tools/levels/parking/yard_file.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <tuple>

namespace levels::courtyard {

namespace {

/// A key that is the same for yards with the same layout or a mirrored one.
using Shape = std::vector<std::tuple<int, int, int, bool>>;
// Lists the size and the cars, sorted so that their order in the plan doesn't matter, and returns
// the smaller of this list and its mirror image, which gives both twins one key. Only left and
// right are swapped: in a yard 10 wide, a car 2 wide at x 1 moves to x 7. Colours, things and
// walks don't count.
Shape ShapeOf(const YardPlan& plan) {
    Shape cars{{plan.width, plan.height, 0, false}}, mirrored = cars;
    for (const YardPlan::Car& car : plan.cars) {
        const ParkedCar& place = car.place;
        cars.push_back({place.at.x, place.at.y, place.length, place.liesAcross});
        mirrored.push_back({plan.width - place.at.x - place.Wide(), place.at.y, place.length, place.liesAcross});
    }
    std::ranges::sort(cars);
    std::ranges::sort(mirrored);
    return std::min(cars, mirrored);
}

bool IsWalkFree(const Yard& yard, const std::vector<Cell>& walk) {
    // Two neighbouring corners span a rectangle, one cell thick on a straight stretch: from (7, 5)
    // to (2, 5) it is 6 by 1 cells at (2, 5).
    for (size_t i = 1; i < walk.size(); ++i) {
        const auto [left, right] = std::minmax(walk[i - 1].x, walk[i].x);
        const auto [upper, lower] = std::minmax(walk[i - 1].y, walk[i].y);
        if (!yard.IsFree({left, upper}, right - left + 1, lower - upper + 1)) return false;
    }
    return true;
}

void CheckModels(std::vector<std::string>& problems) {
    for (const SceneModelConfig& model : Models()) {
        const auto kind = ModelKind(model.model_tp);
        const auto fits = [&](const SceneModelRandomConfig& each) { return each.model_id == model.model_id; };
        if (kind == ModelKind::Place && !Decorations().First(fits))
            problems.push_back("SceneModelConfig: no model is allowed to stand in " + model.model_name);
        if (kind == ModelKind::Car && (model.car_size < 1 || model.car_size > 3))
            problems.push_back(fmt::format("SceneModelConfig: {} has no size", model.model_name));
    }
}

// The shape stays empty if the yard can't be read, and Check then leaves it out of the comparison.
struct Finding {
    std::vector<std::string> problems;
    Shape shape;
};

Finding CheckYard(const LevelPlan& levelPlan) {
    Finding finding;
    const auto demand = [&](bool holds, const std::string& problem) {
        if (!holds) finding.problems.push_back(fmt::format("yard {}: {}", levelPlan.level, problem));
    };
    const std::vector<LevelGenerateRuleConfig> rows = LoadRows(levelPlan.level);
    const auto plan = PlanYard(rows, Models());
    demand(plan.has_value(), "it can't be read");
    if (!plan) return finding;
    int id = 0;
    // id counts along with the rows, so a gap, a repeated id or a wrong order fails.
    const bool isInOrder = std::ranges::all_of(
        rows, [&](const LevelGenerateRuleConfig& row) { return row.id == ++id && row.level_id == levelPlan.level; });
    demand(isInOrder, "the ids of its rows must be 1, 2, 3 ..., and level_id must be its level");
    for (const int row : plan->leftOut) demand(false, fmt::format("row {} doesn't fit into the yard", row));

    const Yard yard = plan->Cells();
    for (const std::vector<Cell>& walk : plan->walks)
        demand(IsWalkFree(yard, walk), "an obstacle blocks the path of a walker");
    const std::vector<Swipe> swipes = SolveAsPlanned(yard, levelPlan.makeRoom);
    demand(!swipes.empty(), fmt::format("it has no solution in which {} cars make room", levelPlan.makeRoom));
    demand(FollowHints(yard).has_value(), "the hint can't lead to the end");
    // A yard without walks passes with a wait of 0. No result from LongestWait fails just like a
    // wait of 6 or more.
    const auto wait = plan->walks.empty() ? 0 : LongestWait(yard, plan->Walkers(), swipes);
    demand(wait && *wait < 6, "a walker keeps a car waiting for more than six seconds");
    finding.shape = ShapeOf(*plan);
    return finding;
}

}  // namespace

std::vector<std::string> Check(const std::vector<LevelPlan>& levelPlans) {
    // Each yard has its own element, so the threads need no lock and the order of the report
    // doesn't depend on their timing.
    std::vector<Finding> findings(levelPlans.size());
    ForEachInParallel(int(levelPlans.size()), [&](int i) { findings[size_t(i)] = CheckYard(levelPlans[size_t(i)]); });
    std::vector<std::string> problems;
    CheckModels(problems);
    std::map<Shape, int> seen;
    for (size_t i = 0; i < findings.size(); ++i) {
        problems.insert(problems.end(), findings[i].problems.begin(), findings[i].problems.end());
        if (findings[i].shape.empty()) continue;
        // emplace keeps the first yard of a shape: if 4, 9 and 12 are alike, the report pairs 4
        // with 9 and 4 with 12.
        const auto [twin, isNew] = seen.emplace(findings[i].shape, levelPlans[i].level);
        if (!isNew) problems.push_back(fmt::format("yards {} and {} are the same", twin->second, levelPlans[i].level));
    }
    return problems;
}

}  // namespace levels::courtyard

/*
 * Turns the rows of a level file into a YardPlan, and that into a Yard and its walkers.
 * ReadYardPlan loads the text, ReadYardRows parses it, and PlanYard takes the size from the first
 * row and passes the rows to a Planner. The Planner marks the cells that cars, places and walls
 * take in a grid of its own, so an earlier row wins over a later one that overlaps it. Cells and
 * Walkers then build their objects from the finished plan.
 */
#include "parking/base/yard/yard_plan.h"

#include "common/tables/table.h"
#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/core/strings.h"
#include "framework/log/c_log.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>

namespace parking {

namespace {

/// Parses a list of cells such as "3;4|3;9". Leaves out invalid ones.
std::vector<Cell> ReadWalk(std::string_view text) {
    std::vector<Cell> walk;
    for (const std::string_view part : Split(text, '|')) {
        const auto numbers = Split(part, ';');
        if (numbers.size() != 2) continue;
        const auto x = ParseNumber<int>(numbers[0]), y = ParseNumber<int>(numbers[1]);
        // Cells count from 1 in the text and from 0 here, so "3;4" becomes (2, 3).
        if (x && y) walk.push_back({*x - 1, *y - 1});
    }
    return walk;
}

class Planner {
public:
    explicit Planner(YardPlan& plan) : plan(plan), cells(plan.width, plan.height) {}

    /// Adds what a row describes to the plan. Returns false if it doesn't fit.
    bool Add(const LevelGenerateRuleConfig& row, const SceneModelConfig& model) {
        // Without a proper position the cell lies outside the yard, where Take refuses it. Walkers
        // don't use it.
        const Cell at = row.pos.size() == 2 ? Cell{row.pos[0] - 1, row.pos[1] - 1} : Cell{-1, -1};
        switch (ModelKind(model.model_tp)) {
            case ModelKind::Car: {
                const ParkedCar car{at, model.car_size + 2, row.dir == "right", row.inverse == 1};
                // Sizes 1 to 3 give cars of 3 to 5 cells. The size is tested before Take, so a
                // refused one reserves nothing.
                if (model.car_size < 1 || model.car_size > 3 || !Take(at, car.Wide(), car.High())) return false;
                plan.cars.push_back({car, model.car_size, LastDigit(model)});
                return true;
            }
            case ModelKind::Walker: {
                std::vector<Cell> walk = ReadWalk(row.npc_pos_list);
                if (walk.empty()) return false;
                plan.walks.push_back(std::move(walk));
                return true;
            }
            case ModelKind::Place: {
                const int size = LastDigit(model);
                if (!Take(at, size, size)) return false;
                plan.things.push_back({at, size, model.model_id, model.model_name, true});
                return true;
            }
            case ModelKind::WallAcross:
            case ModelKind::WallDown: {
                const bool liesAcross = ModelKind(model.model_tp) == ModelKind::WallAcross;
                // Wall cells are taken and stored one by one, so a wall that runs into something
                // keeps the cells before it, though its row is listed in `leftOut`.
                for (int i = 0; i < row.wall_length; ++i) {
                    const Cell cell = liesAcross ? Cell{at.x + i, at.y} : Cell{at.x, at.y + i};
                    if (!Take(cell, 1, 1)) return false;
                    plan.things.push_back({cell, 1, model.model_id, model.model_name, false});
                }
                return row.wall_length > 0;
            }
        }
        return false;
    }

private:
    /// Returns the number at the end of a model's name: the paint of a car, or the size of a place.
    static int LastDigit(const SceneModelConfig& model) {
        // A name ending in 3 gives 3; one that is empty or ends in 0 or a letter gives 1.
        const char last = model.model_name.empty() ? '1' : model.model_name.back();
        return last >= '1' && last <= '9' ? last - '0' : 1;
    }
    bool Take(Cell at, int wide, int high) {
        if (!cells.IsFree(at, wide, high)) return false;
        // Wall only means taken here, whatever stands there.
        cells.AddWall(at, wide, high);
        return true;
    }

    YardPlan& plan;
    Yard cells;
};

}  // namespace

std::vector<LevelGenerateRuleConfig> ReadYardRows(std::string_view text) {
    // Skips whatever precedes the first brace. Without a brace, min turns npos into the size and
    // so gives an empty text, since substr throws beyond the end.
    const auto json = ParseJson(text.substr(std::min(text.find('{'), text.size())));
    std::vector<LevelGenerateRuleConfig> rows;
    if (!json || !json->contains("Datas") || !FromJson((*json)["Datas"], rows)) return {};
    return rows;
}

std::optional<YardPlan> PlanYard(const std::vector<LevelGenerateRuleConfig>& rows,
                                 const ConfigTable<SceneModelConfig>& models) {
    constexpr int mostCells = 100;
    if (rows.empty()) return std::nullopt;
    const LevelGenerateRuleConfig& head = rows.front();
    // Limits the grid to 100 by 100 cells before the Planner allocates it.
    const auto isSize = [](int size) { return size > 1 && size <= mostCells; };
    if (!isSize(head.scene_excel_width) || !isSize(head.scene_excel_height)) return std::nullopt;
    YardPlan plan{.level = head.level_id, .width = head.scene_excel_width, .height = head.scene_excel_height};
    Planner planner(plan);
    std::set<int> ids;
    for (const LevelGenerateRuleConfig& row : rows) {
        const SceneModelConfig* model = models.Find(row.model_id);
        // The id is recorded even if the row is then refused, so a later row with the same id is
        // left out in any case.
        const bool isNew = ids.insert(row.id).second;
        if (!isNew || !model || !planner.Add(row, *model)) plan.leftOut.push_back(row.id);
    }
    if (plan.cars.empty()) return std::nullopt;
    return plan;
}

std::optional<YardPlan> ReadYardPlan(int layout) {
    // File numbers start at 0: layout 1 reads LevelGenerateRule0Config.
    const auto text = Content::Instance().Require(fmt::format("levels/LevelGenerateRule{}Config", layout - 1));
    if (!text) return std::nullopt;
    auto plan = PlanYard(ReadYardRows(*text), TableOf<SceneModelConfig>());
    if (!plan)
        CLog::Error(fmt::format("the yard of level {} can't be read", layout));
    else if (!plan->leftOut.empty())
        CLog::Error(fmt::format("level {}: rows {} don't fit into the yard", layout, fmt::join(plan->leftOut, ", ")));
    // A plan with rows left out is logged but still returned.
    return plan;
}

Yard YardPlan::Cells() const {
    Yard yard(width, height);
    for (const Thing& thing : things) yard.AddWall(thing.cell, thing.cells, thing.cells);
    // Adding the cars in the order of the plan makes a car's number in the yard its index in
    // `cars`.
    for (const Car& car : cars) yard.AddCar(car.place);
    return yard;
}

std::vector<Walker> YardPlan::Walkers() const {
    const Ground ground{width, height};
    std::vector<Walker> walkers;
    for (const std::vector<Cell>& walk : walks) {
        std::vector<Vec2> points;
        // Adding .5 leads from the corner of a cell to its middle: (2, 3) becomes (2.5, 3.5).
        for (const Cell cell : walk) points.push_back(ground.Of({float(cell.x) + .5f, float(cell.y) + .5f}));
        walkers.emplace_back(std::move(points));
    }
    return walkers;
}

}  // namespace parking

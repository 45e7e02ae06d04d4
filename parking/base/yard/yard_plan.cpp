#include "parking/base/yard/yard_plan.h"

#include "common/tables/table.h"
#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/core/strings.h"
#include "framework/log/c_log.h"

#include <fmt/format.h>

#include <algorithm>

namespace parking {

namespace {

enum ModelKind { CarModel, WalkerModel, PlaceModel, WallAcross, WallDown };

/// Whether the cells of a thing lie in the yard and are free. Takes them if they are.
bool Take(Yard& cells, Cell at, int wide, int high) {
    for (int x = 0; x < wide; ++x)
        for (int y = 0; y < high; ++y)
            if (cells.At({at.x + x, at.y + y}) != Yard::Free) return false;
    for (int x = 0; x < wide; ++x)
        for (int y = 0; y < high; ++y) cells.AddWall({at.x + x, at.y + y});
    return true;
}

class Planner {
public:
    Planner(int width, int height) : cells(width, height) {}

    /// False when it doesn't fit.
    bool Add(const LevelGenerateRuleConfig& row, const SceneModelConfig& model, YardPlan& plan) {
        const Cell at = row.pos.size() == 2 ? Cell{row.pos[0] - 1, row.pos[1] - 1} : Cell{-1, -1};
        switch (model.model_tp) {
            case CarModel: {
                const int length = model.car_size + 2;
                const bool liesAcross = row.dir == "right";
                if (model.car_size < 1 || model.car_size > 3) return false;
                if (!Take(cells, at, liesAcross ? length : 2, liesAcross ? 2 : length)) return false;
                plan.cars.push_back({{at, length, liesAcross, row.inverse == 1}, model.car_size, LastDigit(model)});
                return true;
            }
            case WalkerModel: {
                std::vector<Cell> walk = ReadWalk(row.npc_pos_list);
                if (!walk.empty()) plan.walks.push_back(std::move(walk));
                return true;
            }
            case PlaceModel: {
                const int size = LastDigit(model);
                if (!Take(cells, at, size, size)) return false;
                plan.things.push_back({at, size, model.model_id, model.model_name, true});
                return true;
            }
            case WallAcross:
            case WallDown:
                for (int i = 0; i < row.wall_length; ++i) {
                    const Cell cell = model.model_tp == WallAcross ? Cell{at.x + i, at.y} : Cell{at.x, at.y + i};
                    if (!Take(cells, cell, 1, 1)) return false;
                    plan.things.push_back({cell, 1, model.model_id, model.model_name, false});
                }
                return true;
            default: return true;
        }
    }

private:
    /// Names end with a number: the paint of a car, the size of a place.
    static int LastDigit(const SceneModelConfig& model) {
        const char last = model.model_name.empty() ? '1' : model.model_name.back();
        return last >= '1' && last <= '9' ? last - '0' : 1;
    }
    Yard cells;
};

}  // namespace

std::vector<Cell> ReadWalk(std::string_view text) {
    std::vector<Cell> walk;
    for (const std::string_view part : Split(text, '|')) {
        const auto numbers = Split(part, ';');
        if (numbers.size() != 2) continue;
        const auto x = ParseNumber<int>(numbers[0]), y = ParseNumber<int>(numbers[1]);
        if (x && y) walk.push_back({*x - 1, *y - 1});
    }
    return walk;
}

std::optional<YardPlan> PlanYard(const std::vector<LevelGenerateRuleConfig>& rows) {
    constexpr int mostCells = 100;
    if (rows.empty()) return std::nullopt;
    const LevelGenerateRuleConfig& head = rows.front();
    const auto isSize = [](int size) { return size > 1 && size <= mostCells; };
    if (!isSize(head.scene_excel_width) || !isSize(head.scene_excel_height)) return std::nullopt;
    YardPlan plan{.level = head.level_id, .width = head.scene_excel_width, .height = head.scene_excel_height};
    Planner planner(plan.width, plan.height);
    for (const LevelGenerateRuleConfig& row : rows) {
        const SceneModelConfig* model = TableOf<SceneModelConfig>().Find(row.model_id);
        if (!model || !planner.Add(row, *model, plan))
            CLog::Error(fmt::format("level {}: row {} does not fit into the yard", plan.level, row.id));
    }
    if (plan.cars.empty()) return std::nullopt;
    return plan;
}

std::optional<YardPlan> ReadYardPlan(int layout) {
    const auto text = Content::Instance().Require(fmt::format("levels/LevelGenerateRule{}Config", layout - 1));
    if (!text) return std::nullopt;
    const size_t start = text->find('{');
    const auto json = start == std::string::npos ? std::nullopt : ParseJson(text->substr(start));
    std::vector<LevelGenerateRuleConfig> rows;
    if (!json || !json->contains("Datas") || !FromJson((*json)["Datas"], rows)) {
        CLog::Error(fmt::format("the yard of level {} can't be read", layout));
        return std::nullopt;
    }
    return PlanYard(rows);
}

Yard YardPlan::Cells() const {
    Yard yard(width, height);
    for (const Thing& thing : things)
        for (int x = 0; x < thing.cells; ++x)
            for (int y = 0; y < thing.cells; ++y) yard.AddWall({thing.cell.x + x, thing.cell.y + y});
    for (const Car& car : cars) yard.AddCar(car.place);
    return yard;
}

std::vector<Walker> YardPlan::Walkers() const {
    const Ground ground{width, height};
    std::vector<Walker> walkers;
    for (const std::vector<Cell>& walk : walks) {
        std::vector<Vec2> points;
        for (const Cell cell : walk) points.push_back(ground.Of({float(cell.x) + .5f, float(cell.y) + .5f}));
        walkers.emplace_back(std::move(points));
    }
    return walkers;
}

}  // namespace parking

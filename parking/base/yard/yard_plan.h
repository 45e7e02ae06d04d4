#pragma once
#include "engine/core/describe.h"
#include "framework/tables/config_table.h"
#include "parking/base/yard/traffic.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace parking {

/// What a row in the file of a yard describes. Values of `model_tp`.
enum class ModelKind { Car = 0, Walker = 1, Place = 2, WallAcross = 3, WallDown = 4 };

/// A model of a car, a walker, a wall or another thing in a yard.
struct SceneModelConfig {
    int model_id = 0, model_tp = 0;
    std::string model_name;
    int car_size = 0;
    int UniqueID() const { return model_id; }
};
DESCRIBE(SceneModelConfig, model_id, model_tp, model_name, car_size)

/// A thing, such as a pot, that may be chosen at random to fill a place of the yard.
struct SceneModelRandomConfig {
    int id = 0, model_id = 0;
    std::string model_random_name;
    int UniqueID() const { return id; }
};
DESCRIBE(SceneModelRandomConfig, id, model_id, model_random_name)

/// A row in the file of a yard: a car, a walker, a wall or a place for a random thing. Cells count from 1.
struct LevelGenerateRuleConfig {
    int id = 0, level_id = 0, model_id = 0;
    std::vector<int> pos;
    std::string dir;
    int inverse = 0, wall_length = 0;
    std::string npc_pos_list;
    int scene_excel_width = 0, scene_excel_height = 0;
    int UniqueID() const { return id; }
};
DESCRIBE(LevelGenerateRuleConfig, id, level_id, model_id, pos, dir, inverse, wall_length, npc_pos_list,
         scene_excel_width, scene_excel_height)

/// The layout of a yard: what stands where, and what it looks like.
struct YardPlan {
    struct Car {
        ParkedCar place;
        int size = 1;   ///< from 1 (three cells long) to 3 (five cells long)
        int color = 1;  ///< number of the car's paint
    };
    struct Thing {
        Cell cell;      ///< upper left cell
        int cells = 1;  ///< width and height, in cells
        int model = 0;
        std::string name;
        bool isPlace = false;  ///< true: filled with a random thing; false: part of a wall
    };
    int level = 0, width = 0, height = 0;
    std::vector<Car> cars;
    std::vector<Thing> things;
    std::vector<std::vector<Cell>> walks;
    std::vector<int> leftOut;  ///< ids of rows that were ignored, since they are invalid, don't fit or occur twice

    Yard Cells() const;
    std::vector<Walker> Walkers() const;
};

/// Parses the file of a yard. Returns an empty list if it is damaged.
std::vector<LevelGenerateRuleConfig> ReadYardRows(std::string_view text);
/// Builds the layout of a yard from the rows of its file. Returns std::nullopt if it can't be played, for example
/// without cars.
std::optional<YardPlan> PlanYard(const std::vector<LevelGenerateRuleConfig>& rows,
                                 const ConfigTable<SceneModelConfig>& models);
/// Reads the layout of the yard with this number. Logs an error if some of its rows don't fit, and also returns
/// std::nullopt if it can't be played.
std::optional<YardPlan> ReadYardPlan(int layout);

}  // namespace parking

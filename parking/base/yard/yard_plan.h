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

/// A model from which yards are built.
struct SceneModelConfig {
    int model_id = 0, model_tp = 0;
    std::string model_name;
    int car_size = 0;
    int UniqueID() const { return model_id; }
};
DESCRIBE(SceneModelConfig, model_id, model_tp, model_name, car_size)

/// A thing that may stand in a place of the yard. One is chosen at random.
struct SceneModelRandomConfig {
    int id = 0, model_id = 0;
    std::string model_random_name;
    int UniqueID() const { return id; }
};
DESCRIBE(SceneModelRandomConfig, id, model_id, model_random_name)

/// A row in the file of a yard. Cells count from 1.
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
        int size = 1;   ///< 1 to 3
        int color = 1;  ///< number of its paint
    };
    struct Thing {
        Cell cell;      ///< the upper left one
        int cells = 1;  ///< along each side
        int model = 0;
        std::string name;
        bool isPlace = false;  ///< a place for a random thing; otherwise a piece of a wall
    };
    int level = 0, width = 0, height = 0;
    std::vector<Car> cars;
    std::vector<Thing> things;
    std::vector<std::vector<Cell>> walks;
    std::vector<int> leftOut;  ///< ids of rows that don't fit, are invalid or occur twice

    Yard Cells() const;
    std::vector<Walker> Walkers() const;
};

/// Returns the rows in the file of a yard, or an empty list if it is damaged.
std::vector<LevelGenerateRuleConfig> ReadYardRows(std::string_view text);
/// Builds a plan from the rows. Returns std::nullopt if the yard can't be played.
std::optional<YardPlan> PlanYard(const std::vector<LevelGenerateRuleConfig>& rows,
                                 const ConfigTable<SceneModelConfig>& models);
/// Reads the yard with this number. Logs an error if the file is damaged or has rows that don't fit.
std::optional<YardPlan> ReadYardPlan(int layout);

}  // namespace parking

#pragma once
#include "engine/core/describe.h"
#include "framework/tables/config_table.h"
#include "parking/base/yard/traffic.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace parking {

/// What a row of a yard's file can be: `model_tp`.
enum class ModelKind { Car = 0, Walker = 1, Place = 2, WallAcross = 3, WallDown = 4 };

/// What yards are built of.
struct SceneModelConfig {
    int model_id = 0, model_tp = 0;
    std::string model_name;
    int car_size = 0;
    int UniqueID() const { return model_id; }
};
DESCRIBE(SceneModelConfig, model_id, model_tp, model_name, car_size)

/// What may stand in a place.
struct SceneModelRandomConfig {
    int id = 0, model_id = 0;
    std::string model_random_name;
    int UniqueID() const { return id; }
};
DESCRIBE(SceneModelRandomConfig, id, model_id, model_random_name)

/// One thing in the file of a yard. Cells count from 1.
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

/// A yard as it is built: what stands where, and what it looks like.
struct YardPlan {
    struct Car {
        ParkedCar place;
        int size = 1;   ///< 1 to 3
        int color = 1;  ///< of its paint
    };
    struct Thing {
        Cell cell;      ///< its upper left one
        int cells = 1;  ///< along each side
        int model = 0;
        std::string name;
        bool isPlace = false;  ///< one of several things is to stand there; otherwise a piece of a wall
    };
    int level = 0, width = 0, height = 0;
    std::vector<Car> cars;
    std::vector<Thing> things;
    std::vector<std::vector<Cell>> walks;
    std::vector<int> leftOut;  ///< ids of the rows that don't fit, mean nothing, or come twice

    Yard Cells() const;
    std::vector<Walker> Walkers() const;
};

/// The rows of a yard's file; empty when it is damaged.
std::vector<LevelGenerateRuleConfig> ReadYardRows(std::string_view text);
/// What the rows mean. None when nothing can be played.
std::optional<YardPlan> PlanYard(const std::vector<LevelGenerateRuleConfig>& rows,
                                 const ConfigTable<SceneModelConfig>& models);
/// The yard of that layout. What is wrong with its file is said.
std::optional<YardPlan> ReadYardPlan(int layout);

}  // namespace parking

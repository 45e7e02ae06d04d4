#pragma once
#include "engine/core/describe.h"
#include "framework/resources/resources_info.h"
#include "framework/tables/config_table.h"
#include "sorting/base/placing/things.h"

#include <string>
#include <vector>

namespace sorting {

/// Table row that assigns a closet to a level.
struct LevelConfig {
    int id = 0, FridgeID = 0, SceneType = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(LevelConfig, id, FridgeID, SceneType)

/// Table row that describes a closet with its baskets. ClosetPlan parses its lists of numbers separated by commas.
struct ClosetConfig {
    int id = 0;
    float OneStarProgress = 0, TwoStarProgress = 0;  ///< number of things to put away for one star, and for two
    int RewardGold = 0;
    std::string Fridge;
    std::vector<std::string> Grids;
    std::string BoardId;
    std::vector<std::string> Board, Chain, ItemGroups;
    std::vector<int> InitItems;
    int ClosetID = 0, SceneID = 0;  ///< ids of the skins of closet and room; 0: those chosen by the player
    std::vector<std::string> LimitChallenges;

    int UniqueID() const { return id; }
};
DESCRIBE(ClosetConfig, id, OneStarProgress, TwoStarProgress, RewardGold, Fridge, Grids, BoardId, Board, Chain,
         ItemGroups, InitItems, ClosetID, SceneID, LimitChallenges)

/// Table row for a type of compartment: its size in cells, its model, and the camera that looks into it.
struct ClosetGridConfig {
    float id = 0;
    int GridSizeX = 0, GridSizeY = 0, GridSizeZ = 0;
    int GridHeight = 0;                ///< greatest length of hanging things, in cells
    std::string CenterPos, CenterRot;  ///< offset and rotation of the camera that looks into it, such as "0,-5,17"
    std::string GridModel;
    sorting::GridType GridType = GridType::Drawer;

    float UniqueID() const { return id; }
};
DESCRIBE(ClosetGridConfig, id, GridSizeX, GridSizeY, GridSizeZ, GridHeight, CenterPos, CenterRot, GridModel, GridType)

/// Table row for a shape of closet: where storage boxes stand on top of it, and where the camera stands.
struct WardrobeConfig {
    int id = 0;
    std::vector<float> Height;  ///< height at which each storage box stands; a single value is for all
    float pivotX = 0;
    std::string InitCameraPos, InitCameraRot;

    int UniqueID() const { return id; }
};
DESCRIBE(WardrobeConfig, id, Height, pivotX, InitCameraPos, InitCameraRot)

// The current tables of levels and closets.
const ConfigTable<LevelConfig>& LevelTable();
const ConfigTable<ClosetConfig>& ClosetTable();
/// Adds closets from content that was loaded while the game runs, replacing those with the same id. The closet of the
/// current level stays as it is.
void LevelConfigLoadFinish(const ResourcesInfo& content);

}  // namespace sorting

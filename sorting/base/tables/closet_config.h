#pragma once
#include "engine/core/describe.h"
#include "framework/resources/resources_info.h"
#include "framework/tables/config_table.h"
#include "sorting/base/placing/things.h"

#include <string>
#include <vector>

namespace sorting {

/// Which closet a level plays.
struct LevelConfig {
    int id = 0, FridgeID = 0, SceneType = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(LevelConfig, id, FridgeID, SceneType)

/// A closet with its baskets. Lists hold numbers parted by commas: see ClosetPlan.
struct ClosetConfig {
    int id = 0;
    float OneStarProgress = 0, TwoStarProgress = 0;  ///< so many things are worth a star, or two
    int RewardGold = 0;
    std::string Fridge;
    std::vector<std::string> Grids;
    std::string BoardId;
    std::vector<std::string> Board, Chain, ItemGroups;
    std::vector<int> InitItems;
    int ClosetID = 0, SceneID = 0;  ///< its own dress and room; 0: those that the player has chosen
    std::vector<std::string> LimitChallenges;

    int UniqueID() const { return id; }
};
DESCRIBE(ClosetConfig, id, OneStarProgress, TwoStarProgress, RewardGold, Fridge, Grids, BoardId, Board, Chain,
         ItemGroups, InitItems, ClosetID, SceneID, LimitChallenges)

/// A kind of compartment.
struct ClosetGridConfig {
    float id = 0;
    int GridSizeX = 0, GridSizeY = 0, GridSizeZ = 0;
    int GridHeight = 0;                ///< length of what can hang there
    std::string CenterPos, CenterRot;  ///< move and turn the camera that looks into it
    std::string GridModel;
    sorting::GridType GridType = GridType::Drawer;

    float UniqueID() const { return id; }
};
DESCRIBE(ClosetGridConfig, id, GridSizeX, GridSizeY, GridSizeZ, GridHeight, CenterPos, CenterRot, GridModel, GridType)

/// A shape of closets.
struct WardrobeConfig {
    int id = 0;
    std::vector<float> Height;  ///< where storage boxes stand
    float pivotX = 0;
    std::string InitCameraPos, InitCameraRot;

    int UniqueID() const { return id; }
};
DESCRIBE(WardrobeConfig, id, Height, pivotX, InitCameraPos, InitCameraRot)

// The levels and closets in force.
const ConfigTable<LevelConfig>& LevelTable();
const ConfigTable<ClosetConfig>& ClosetTable();
/// Content that has come while the game runs brings other closets. The one that stands there stays.
void LevelConfigLoadFinish(const ResourcesInfo& content);

}  // namespace sorting

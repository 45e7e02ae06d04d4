#pragma once
#include "engine/core/describe.h"
#include "framework/resources/resources_info.h"
#include "framework/tables/config_table.h"
#include "sorting/base/placing/things.h"

#include <string>
#include <vector>

namespace sorting {

/// The closet that belongs to a level.
struct LevelConfig {
    int id = 0, FridgeID = 0, SceneType = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(LevelConfig, id, FridgeID, SceneType)

/// A closet with its baskets. ClosetPlan reads its lists, which contain numbers separated by commas.
struct ClosetConfig {
    int id = 0;
    float OneStarProgress = 0, TwoStarProgress = 0;  ///< things that are needed for one star, and for two
    int RewardGold = 0;
    std::string Fridge;
    std::vector<std::string> Grids;
    std::string BoardId;
    std::vector<std::string> Board, Chain, ItemGroups;
    std::vector<int> InitItems;
    int ClosetID = 0, SceneID = 0;  ///< skins of closet and room; 0: those chosen by the player
    std::vector<std::string> LimitChallenges;

    int UniqueID() const { return id; }
};
DESCRIBE(ClosetConfig, id, OneStarProgress, TwoStarProgress, RewardGold, Fridge, Grids, BoardId, Board, Chain,
         ItemGroups, InitItems, ClosetID, SceneID, LimitChallenges)

/// A kind of compartment.
struct ClosetGridConfig {
    float id = 0;
    int GridSizeX = 0, GridSizeY = 0, GridSizeZ = 0;
    int GridHeight = 0;                ///< greatest length of a thing that can hang there, in cells
    std::string CenterPos, CenterRot;  ///< offset and rotation of the camera that looks into it
    std::string GridModel;
    sorting::GridType GridType = GridType::Drawer;

    float UniqueID() const { return id; }
};
DESCRIBE(ClosetGridConfig, id, GridSizeX, GridSizeY, GridSizeZ, GridHeight, CenterPos, CenterRot, GridModel, GridType)

/// A shape of closet.
struct WardrobeConfig {
    int id = 0;
    std::vector<float> Height;  ///< heights of the storage boxes, or a single one for all
    float pivotX = 0;
    std::string InitCameraPos, InitCameraRot;

    int UniqueID() const { return id; }
};
DESCRIBE(WardrobeConfig, id, Height, pivotX, InitCameraPos, InitCameraRot)

// The current tables of levels and closets.
const ConfigTable<LevelConfig>& LevelTable();
const ConfigTable<ClosetConfig>& ClosetTable();
/// Adds closets from content that arrives while the game runs; they replace those with the same number. The closet of
/// the current level stays as it is.
void LevelConfigLoadFinish(const ResourcesInfo& content);

}  // namespace sorting

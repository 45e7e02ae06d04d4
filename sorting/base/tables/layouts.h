#pragma once
#include "engine/core/describe.h"
#include "engine/core/math.h"
#include "sorting/sorting.h"

#include <string>
#include <vector>

namespace sorting {

/// A position as it is written in tables and saves.
struct SerializableVector3 {
    float x = 0, y = 0, z = 0;

    SerializableVector3() = default;
    SerializableVector3(float x, float y, float z) : x(x), y(y), z(z) {}
    operator Vec3() const { return {x, y, z}; }
};
DESCRIBE(SerializableVector3, x, y, z)

/// Positions and rotations of the things in a basket, from the bottom up, relative to the middle of its floor.
struct ItemGroupInfo {
    float size = 1;  ///< scale of the things, relative to their size in the closet
    std::vector<SerializableVector3> LocalPosArray, localRotArray;
};
DESCRIBE(ItemGroupInfo, size, LocalPosArray, localRotArray)

/// The cells of a compartment in which things with the same skin stand when a level starts.
struct GridItemPosInfo {
    std::string GridUid;
    std::vector<SerializableVector3> InitPos;
};
DESCRIBE(GridItemPosInfo, GridUid, InitPos)
struct InitItemInfo {
    int itemId = 0;
    std::vector<GridItemPosInfo> gridItemPosInfo;
};
DESCRIBE(InitItemInfo, itemId, gridItemPosInfo)

/// Returns how things lie in a basket. Logs an error and returns nullptr if the table doesn't contain the basket.
const ItemGroupInfo* BasketLayout(int group);
/// Returns the things that already stand in the closet when a level starts. For most levels there are none.
const std::vector<InitItemInfo>& InitialItems(int tableLevel);

}  // namespace sorting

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

/// How the things of one kind lie in their basket, from the bottom up. Positions start from the middle of its floor.
struct ItemGroupInfo {
    float size = 1;  ///< relative to the size in the closet
    std::vector<SerializableVector3> LocalPosArray, localRotArray;
};
DESCRIBE(ItemGroupInfo, size, LocalPosArray, localRotArray)

/// Where things of one look stand in a compartment from the start.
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
/// Returns the things that stand in the closet of a level from the start. Most levels have none.
const std::vector<InitItemInfo>& InitialItems(int tableLevel);

}  // namespace sorting

#pragma once
#include "engine/core/describe.h"
#include "engine/core/math.h"
#include "sorting/sorting.h"

#include <string>
#include <vector>

namespace sorting {

/// A place as tables and saves write it.
struct SerializableVector3 {
    float x = 0, y = 0, z = 0;

    SerializableVector3() = default;
    SerializableVector3(float x, float y, float z) : x(x), y(y), z(z) {}
    operator Vec3() const { return {x, y, z}; }
};
DESCRIBE(SerializableVector3, x, y, z)

/// How the things of one kind lie in their basket, from the bottom up, seen from the middle of its floor.
struct ItemGroupInfo {
    float size = 1;  ///< compared with that in the closet
    std::vector<SerializableVector3> LocalPosArray, localRotArray;
};
DESCRIBE(ItemGroupInfo, size, LocalPosArray, localRotArray)

/// Things of one look that stand in a closet from the start.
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

/// None, with a line, when nobody has laid out that basket.
const ItemGroupInfo* BasketLayout(int group);
/// Empty for most levels.
const std::vector<InitItemInfo>& InitialItems(int tableLevel);

}  // namespace sorting

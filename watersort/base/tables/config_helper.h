#pragma once
#include "engine/core/math.h"
#include "watersort/base/tables/config_mgr.h"

namespace watersort {

/// Questions to the tables that need more than a key. What isn't there is none.
struct ConfigHelper {
    /// White for an unknown liquid.
    static Color NameToColor(Colour liquid);
    /// Of its bubbles.
    static Color NameToParColor(Colour liquid);
    /// How the beads of a colour lie; those of the first one when it has none of its own.
    static const StickResConfig* GetStickResConfig(Colour colour);

    static const ItemConfig* GetItemConfigByItemType(ItemType type);

    /// By its place in the list; the levels' when there is none there.
    static TaskType GetTaskTypeByRankIndex(int place);
    static const TaskTypeConfig* GetTaskTypeConfigByTaskID(int task);

    /// How many places a win gains at that rank.
    static int GetRandomRankDownNum(int rank);
};

}  // namespace watersort

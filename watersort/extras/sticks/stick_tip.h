#pragma once
#include "common/base/single_class.h"
#include "engine/core/task.h"
#include "watersort/watersort.h"

namespace watersort {

/// Explains the beads, above the first level with them: once on the path and once in the bead garden.
class StickTip : public SingleClass<StickTip> {
public:
    StickTip();

private:
    void Refresh();
    /// Whether these are the player's first sticks here. Returns true only once for the path, and once for the bead
    /// garden.
    static bool TakeTip();
    Task<> Show();

    TaskScope tip;
};

}  // namespace watersort

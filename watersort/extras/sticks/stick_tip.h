#pragma once
#include "common/base/single_class.h"
#include "engine/core/task.h"
#include "watersort/watersort.h"

namespace watersort {

/// Shows a tip that explains the beads, in the player's first level with them on the main path and in the first one of
/// the bead garden.
class StickTip : public SingleClass<StickTip> {
public:
    StickTip();

private:
    void Refresh();
    /// Whether the tip must be shown in the current level. Returns true only once on the main path, and once in the
    /// bead garden.
    static bool TakeTip();
    Task<> Show();

    TaskScope tip;
};

}  // namespace watersort

#pragma once
#include "common/base/single_class.h"
#include "engine/core/task.h"
#include "watersort/watersort.h"

namespace watersort {

/// Says above the first level with beads what they are about, once on the path and once in the mode.
class StickTip : public SingleClass<StickTip> {
public:
    StickTip();

private:
    void Refresh();
    /// The player has not had sticks there before.
    static bool TakeTip();
    Task<> Show();

    TaskScope tip;
};

}  // namespace watersort

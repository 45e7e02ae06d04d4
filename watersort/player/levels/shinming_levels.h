#pragma once
#include "common/base/single_class.h"
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// Every few levels of the numbered path some of the colours glitter.
class ShinmingLevels : public SingleClass<ShinmingLevels> {
public:
    /// Returns the glittering colours of the current level; usually there are none.
    std::vector<Colour> CurShinmingColorIds() const;

    /// Unlocks glittering levels if the player has reached the first one.
    void CheckShinmingIsUnlock() const;
    /// Chooses the glittering colours at the start of a level. A repeated level keeps its colours, even if other modes
    /// were played in between.
    void ChooseShinmingColors(const std::vector<Tube>& tubes);
    /// Counts a passed level.
    void AddShinmingLevelGap();

private:
    bool IsOpen() const;
    bool IsDue() const;

    std::vector<Colour> curShinmingColorIds;
    bool isCurShinmingLevel = false;
};

}  // namespace watersort

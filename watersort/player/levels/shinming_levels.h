#pragma once
#include "common/base/single_class.h"
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// Chooses the colours that glitter. Only every few levels of the numbered path have any.
class ShinmingLevels : public SingleClass<ShinmingLevels> {
public:
    /// Returns the glittering colours of the current level; usually there are none.
    std::vector<Colour> CurShinmingColorIds() const;

    /// Unlocks glittering levels if the player has reached the first one.
    void CheckShinmingIsUnlock() const;
    /// Chooses the glittering colours at the start of a level. A repeated level keeps its colours, even if other modes
    /// were played in between.
    void ChooseShinmingColors(const std::vector<Tube>& tubes);
    /// Counts a passed level, to determine when colours glitter again.
    void AddShinmingLevelGap();

private:
    bool IsOpen() const;
    bool IsDue() const;

    std::vector<Colour> curShinmingColorIds;
    bool isCurShinmingLevel = false;
};

}  // namespace watersort

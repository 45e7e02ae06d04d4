#pragma once
#include "common/base/single_class.h"
#include "watersort/base/board/tube.h"

#include <vector>

namespace watersort {

/// Every few levels of the numbered path some of the colours glitter.
class ShinmingLevels : public SingleClass<ShinmingLevels> {
public:
    /// Colours of the running level that do; mostly none.
    std::vector<Colour> CurShinmingColorIds() const;

    /// The player may have come far enough.
    void CheckShinmingIsUnlock() const;
    /// A level begins with these tubes. Played again, it keeps its colours, also when others were played in between.
    void ChooseShinmingColors(const std::vector<Tube>& tubes);
    /// A level was passed.
    void AddShinmingLevelGap();

private:
    bool IsOpen() const;
    bool IsDue() const;

    std::vector<Colour> curShinmingColorIds;
    bool isCurShinmingLevel = false;
};

}  // namespace watersort

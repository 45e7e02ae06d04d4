#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

namespace common {

/// Lowers the resolution step by step while the frame rate is too low, and raises it again once the device keeps up.
class DynamicResolution : public Component {
public:
    float showTime = 1;  ///< seconds over which frames are counted

private:
    void Enabled() override;
    void Step(float) override;
    void Disabled() override;
    void OnSlowSpell();
    void OnQuickSpell();
    void SetStep(int to);

    int frameCount = 0;
    double windowStart = 0;
    int slow = 0, quick = 0;  ///< consecutive periods of `showTime` with a low and with a good frame rate
    static constexpr int leastQuickNeeded = 10;
    int quickNeeded = leastQuickNeeded;  ///< quick periods before the resolution is raised
    int step = 0;
};
DESCRIBE(DynamicResolution, showTime)

}  // namespace common

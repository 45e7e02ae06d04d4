#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

namespace common {

/// Draws with fewer and fewer pixels while the machine cannot keep up, and with all of them once it can again.
class DynamicResolution : public Component {
public:
    float showTime = 1;  ///< seconds over which pictures are counted

private:
    void Enabled() override;
    void Step(float) override;
    void Disabled() override;
    void OnSlowSpell();
    void OnQuickSpell();
    void SetStep(int to);

    int frameCount = 0;
    double windowStart = 0;
    int slow = 0, quick = 0;  ///< spells in a row
    static constexpr int firstCalm = 10;
    int calm = firstCalm;  ///< quick ones before a step back
    int step = 0;
};
DESCRIBE(DynamicResolution, showTime)

}  // namespace common

#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

namespace common {

/// Enlarges scenery as soon as the window is taller or wider than it was drawn for.
class SceneryZoom : public Component {
public:
    float drawnHeight = 2400, drawnWidth = 0;  ///< a width of 0 is ignored: the scenery continues in objects beside it

private:
    void Started() override { LateStep(0); }
    void LateStep(float) override;
};
DESCRIBE(SceneryZoom, drawnHeight, drawnWidth)

}  // namespace common

#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/ui/animation.h"

namespace common {

/// The tube of the loading screen. It moves sideways again and again, fills on the way and gets its cork. Its children
/// are the cork and the water. The children of the water are the surface and the rim of a full tube.
class LoadCupAnim : public Component {
public:
    void StartMove();

private:
    void Created() override;
    void Step(float) override;
    void SetCupX(float x);

    Ref<Animation> cupAnimation;
    Ref<Object> topPiece, water, levelMarker, fullMarker;
    bool isMoving = false;
    double lastTime = 0;
};
DESCRIBE(LoadCupAnim)

}  // namespace common

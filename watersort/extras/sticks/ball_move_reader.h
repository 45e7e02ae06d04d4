#pragma once
#include "engine/core/describe.h"
#include "engine/scene/object.h"
#include "watersort/watersort.h"

#include <deque>

namespace watersort {

/// Moves its object from point to point, in straight lines and at constant speed.
class BallMoveReader : public Component {
public:
    void AddMoveDatas(Vec2 target) { targets.push_back(target); }
    /// Starts moving through all points added with AddMoveDatas. `speed` is in UI units per second.
    void StartReadMove(float speed) { moveSpeed = speed; }
    /// Removes the remaining points, so that the object stops at its current position.
    void ClearAllMoveDatas() { targets.clear(); }
    bool IsMoving() const { return !targets.empty(); }

private:
    void Step(float seconds) override;
    void Disabled() override { ClearAllMoveDatas(); }

    std::deque<Vec2> targets;
    float moveSpeed = 0;
};
DESCRIBE(BallMoveReader)

}  // namespace watersort

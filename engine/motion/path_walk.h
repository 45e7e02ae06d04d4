#pragma once
#include "engine/core/handlers.h"
#include "engine/motion/path.h"
#include "engine/scene/object.h"

namespace engine {

/// Moves its object along a path and turns it in the direction of the path, such as a car that drives around the block.
class PathWalk : public Component {
public:
    enum class Round { Once, Always };

    void Go(Path newPath, float newSpeed, Round newRound = Round::Once);
    float speed = 0;        ///< units per second; negative values go back
    float turnSpeed = 360;  ///< degrees per second; 0: never turns
    bool isHalted = false;
    bool HasArrived() const { return !rounds && distance >= path.Length(); }
    Handlers<> arrived;

protected:
    void Step(float seconds) override;

private:
    void LookAhead(float most);

    Path path;
    float distance = 0;
    bool rounds = false;
};

}  // namespace engine

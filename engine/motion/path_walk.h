#pragma once
#include "engine/core/handlers.h"
#include "engine/motion/path.h"
#include "engine/scene/object.h"

namespace engine {

/// Leads its object along a path and lets it look ahead: a car around the block, somebody on his way home.
class PathWalk : public Component {
public:
    enum class Round { Once, Always };

    void Go(Path newPath, float newSpeed, Round newRound = Round::Once);
    float speed = 0;        ///< units a second; less than 0 goes back
    float turnSpeed = 360;  ///< degrees a second; 0: it never turns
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

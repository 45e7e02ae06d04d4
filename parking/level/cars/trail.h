#pragma once
#include "engine/models/model_emitter.h"
#include "parking/base/yard/traffic.h"

#include <string>

namespace parking {

/// The trails of the cars: small things that are thrown behind them while they drive.
class Trails : public ModelEmitter {
public:
    /// Changes the trail to the model with this name, such as "trail_petals".
    void Dress(const std::string& name);
    /// Throws a piece of the trail behind a car from time to time. Called in each frame while the car drives; `seconds`
    /// is the length of the frame.
    void Strew(const Traffic::Pose& pose, Vec2 direction, int length, float seconds);
    /// Shows a single puff of smoke.
    void Puff(Vec2 place);

private:
    Ref<Object> models, smoke;
    std::string trail;
};

}  // namespace parking

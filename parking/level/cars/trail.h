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
    /// Throws pieces behind a car that has driven for this many seconds.
    void Strew(const Traffic::Pose& pose, Vec2 direction, int length, float seconds);
    /// Shows a single puff of smoke.
    void Puff(Vec2 place);

private:
    Ref<Object> models, smoke;
    std::string trail;
};

}  // namespace parking

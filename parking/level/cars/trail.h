#pragma once
#include "engine/models/strewn.h"
#include "parking/base/yard/traffic.h"

#include <string>

namespace parking {

/// What cars leave behind: small things that are strewn while they drive.
class Trails : public Strewn {
public:
    /// "trail_petals"
    void Dress(const std::string& name);
    /// A car that drove for so long.
    void Strew(const Traffic::Pose& pose, Vec2 direction, int length, float seconds);
    /// A puff of smoke, once.
    void Puff(Vec2 place);

private:
    Ref<Object> models, smoke;
    std::string trail;
};

}  // namespace parking

#pragma once
#include "engine/core/handlers.h"
#include "engine/physics/box.h"

namespace engine {

/// An open box that reports which boxes enter it, such as the line behind a gate or the edge of a road. Each box is
/// reported once, until it has left again. The check runs every 0.02 s, so the volume must be thicker than anything
/// moves in that time.
class Volume : public Box {
public:
    Volume() { isOpen = true; }

    uint32_t watched = ~0u;  ///< layers of the boxes to report; other volumes are never reported
    Handlers<Box&> entered;

protected:
    void FixedStep(float seconds) override;
    void Disabled() override;

private:
    std::vector<Ref<Box>> inside, now;
};
DESCRIBE(Volume, center, size, isOpen, watched)

}  // namespace engine

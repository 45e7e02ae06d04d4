#pragma once
#include "engine/core/handlers.h"
#include "engine/physics/box.h"

namespace engine {

/// An open box that tells who comes into it: the line behind a gate, the edge of a road. Each box that enters is told
/// once, until it has left again. It looks in every fixed step, so it should be thicker than anything goes in 0.02 s.
class Volume : public Box {
public:
    Volume() { isOpen = true; }

    uint32_t watched = ~0u;  ///< the layers of those it notices; other volumes it never does
    Handlers<Box&> entered;

protected:
    void FixedStep(float seconds) override;
    void Disabled() override;

private:
    std::vector<Ref<Box>> inside, now;
};
DESCRIBE(Volume, center, size, isOpen, watched)

}  // namespace engine

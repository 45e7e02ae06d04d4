#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"

namespace engine {

/// Sets the opacity of everything below, including nested canvases, and whether it can be tapped.
class AlphaGroup : public Component {
public:
    float alpha = 1;
    bool usable = true;  ///< buttons inside can be pressed
    bool taps = true;    ///< false: taps reach whatever lies behind

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(AlphaGroup, alpha, usable, taps)

}  // namespace engine

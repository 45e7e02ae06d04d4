#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"

namespace engine {

/// Sets one opacity and one tap behaviour for everything below, including nested canvases.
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

#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"

namespace engine {

/// One alpha and one switch for taps for everything below, canvases inside included.
class AlphaGroup : public Component {
public:
    float alpha = 1;
    bool usable = true;  ///< buttons inside can be pressed
    bool taps = true;    ///< or else taps fall through to what lies behind

protected:
    void Enabled() override;
    void Disabled() override;
};
DESCRIBE(AlphaGroup, alpha, usable, taps)

}  // namespace engine

#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/ui/animation.h"

namespace common {

/// Plays the clip of its object also while the game's time stands still.
class RealTimeAnimation : public Component {
public:
    void Play();
    bool IsPlaying() const;

private:
    void Created() override;
};
DESCRIBE(RealTimeAnimation)

/// Lets the picture of water drift sideways.
class WaterWave : public Component {
    void Step(float seconds) override;
    void Disabled() override;
};
DESCRIBE(WaterWave)

/// Gives the particles on its object and below the colour of the image around it.
class SetParSystemCol : public Component {
    void Step(float) override;
    Color parColor{0, 0, 0, 0};
};
DESCRIBE(SetParSystemCol)

}  // namespace common

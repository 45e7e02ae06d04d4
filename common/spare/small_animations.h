#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/ui/animation.h"

namespace common {

/// Plays the animation of its object in real time, even while the game is paused.
class RealTimeAnimation : public Component {
public:
    void Play();
    bool IsPlaying() const;

private:
    void Created() override;
};
DESCRIBE(RealTimeAnimation)

/// Makes the image of water drift sideways.
class WaterWave : public Component {
    void Step(float seconds) override;
    void Disabled() override;
};
DESCRIBE(WaterWave)

/// Gives the particles on and below its object the colour of its parent's image.
class SetParSystemCol : public Component {
    void Step(float) override;
    Color parColor{0, 0, 0, 0};
};
DESCRIBE(SetParSystemCol)

}  // namespace common

#pragma once
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// How a wheel turns: it gathers speed, runs, and comes to a stop where it has to.
class WheelSpin {
public:
    /// Degrees, clockwise. The goal lies between 0 and 360.
    WheelSpin(float start, float goal);

    float Seconds() const;
    /// So many seconds after its start.
    float AngleAt(float seconds) const;

private:
    /// With an even acceleration.
    struct Stage {
        float seconds, startSpeed, endSpeed, startAngle;
        float Way() const { return (startSpeed + endSpeed) / 2 * seconds; }
    };
    void Add(float seconds, float endSpeed);

    float start;
    std::vector<Stage> stages;
};

}  // namespace watersort

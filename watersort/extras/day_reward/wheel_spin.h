#pragma once
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// The rotation of a wheel: it speeds up, runs, and slows down until it stops at a given angle.
class WheelSpin {
public:
    /// Both angles are in degrees, clockwise. `goal` is between 0 and 360.
    WheelSpin(float start, float goal);

    float Seconds() const;
    /// Returns the angle at a time after the start.
    float AngleAt(float seconds) const;

private:
    /// A phase with constant acceleration.
    struct Stage {
        float seconds, startSpeed, endSpeed, startAngle;
        float Way() const { return (startSpeed + endSpeed) / 2 * seconds; }
    };
    void Add(float seconds, float endSpeed);

    float start;
    std::vector<Stage> stages;
};

}  // namespace watersort

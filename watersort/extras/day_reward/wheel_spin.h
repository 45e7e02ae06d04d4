#pragma once
#include "watersort/watersort.h"

#include <vector>

namespace watersort {

/// The rotation of a wheel: it speeds up, runs, and slows down until it stops at a given angle.
class WheelSpin {
public:
    /// Plans a rotation from the angle `start` to the angle `goal`, both in degrees, clockwise. `goal` is between 0 and
    /// 360.
    WheelSpin(float start, float goal);

    float Seconds() const;
    /// Returns the wheel's angle in degrees at a time after the start of the rotation.
    float AngleAt(float seconds) const;

private:
    /// A phase of the rotation with constant acceleration. Angles are in degrees, speeds in degrees per second.
    struct Stage {
        float seconds, startSpeed, endSpeed, startAngle;
        float Way() const { return (startSpeed + endSpeed) / 2 * seconds; }
    };
    void Add(float seconds, float endSpeed);

    float start;
    std::vector<Stage> stages;
};

}  // namespace watersort

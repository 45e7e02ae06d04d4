#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Plays by chance or follows the hints, for testers who want to see what levels do for a long time. It never runs in a
/// release build.
class AutoPlay {
public:
    /// Called every frame: one tap, or a new start when the level takes too long.
    void Step();

private:
    double startTime = -1;
};

}  // namespace watersort

#pragma once
#include "parking/parking.h"

namespace parking {

/// Hearts for another try at a challenge. They grow back one by one: a rule on plain numbers.
struct Hearts {
    static constexpr int most = 5;

    int& count;
    double& nextAt;  ///< when the next one comes, in seconds; 0: all are there

    /// The player was away: hearts grow back from when the next one was due. A new one begins with all of them.
    void Return(double now, int period);
    /// What has grown back by now. Gives how many.
    int Grow(double now, int period);
    bool Use(double now, int period);
    void Add();
};

/// The player's.
class Strength {
public:
    static void Prepare();
    static int Count();
    static int SecondsToNext();
    /// False when there is none.
    static bool Use();
    /// For a video.
    static void Add();
};

}  // namespace parking

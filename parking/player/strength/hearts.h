#pragma once
#include "parking/parking.h"

namespace parking {

/// The rules for hearts, on plain numbers. A heart pays for another try at a challenge. Used hearts grow back one by
/// one.
struct Hearts {
    static constexpr int most = 5;

    int& count;
    double& nextAt;  ///< when the next heart is due, in seconds since the epoch; 0: no heart is missing

    /// Called when the game starts. Adds the hearts that grew back while the player was away, counted from when the
    /// next one was due. New players start with all hearts.
    void Return(double now, int period);
    /// Adds the hearts that have grown back until `now`, one every `period` seconds, and returns their number.
    int Grow(double now, int period);
    bool Use(double now, int period);
    void Add();
};

/// The player's hearts, which pay for further tries at challenges.
class Strength {
public:
    static void Prepare();
    static int Count();
    static int SecondsToNext();
    /// Takes a heart from the player. Returns false if they have none.
    static bool Use();
    /// Adds a heart for a watched video.
    static void Add();
};

}  // namespace parking

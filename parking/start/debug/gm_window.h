#pragma once
#include "common/base/single_class.h"
#include "parking/parking.h"

namespace parking {

/// A page of the debug windows on which testers change the game as they need it.
class GMWindow : public SingleClass<GMWindow> {
public:
    void Draw();

private:
    static void DrawSpeed();
    void DrawLevel();
    void DrawGold();
    void DrawChallenges();
    void DrawSkins();
    void DrawDevice();

    int level = 1, gold = 100, channel = 0;
    int firstChallenge = 1, lastChallenge = 1;
    int vibrationTime = 100;  ///< ms
    int vibrationLevel = 1;
};

}  // namespace parking

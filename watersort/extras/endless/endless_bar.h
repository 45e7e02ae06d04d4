#pragma once
#include "engine/motion/tween.h"
#include "framework/screens/ui_object.h"
#include "watersort/base/screens/normal_effect.h"

namespace watersort {

class EndlessMode;

/// The bar above an endless board: the number of completed tubes, the player's record, and the time left.
class EndlessBar : public UIObject {
public:
    EndlessBar(EndlessMode& mode, Object& screen);
    ~EndlessBar() override;

private:
    void ShowTubes();
    void RollTo(int tubes);
    void ShowGain(int tubes);
    void ShowClock();
    void CrownRecord();

    EndlessMode& mode;
    int shownTubes = 0, shownSeconds = -1;
    int gainedFrom = 0;  ///< number of completed tubes when the number on the bar began to roll
    Tween rolling;
    NormalEffect crownGlow{1013};
};

}  // namespace watersort

#pragma once
#include "engine/motion/tween.h"
#include "framework/screens/ui_object.h"
#include "watersort/base/screens/normal_effect.h"

namespace watersort {

/// The water beside the path at home. It reaches up to the highest level that the player has reached.
class HomeWater : public UIObject {
public:
    /// Space below the first level, in UI units.
    static constexpr float floor = 60;

    /// Called when the path scrolls. `newLowest` is the lowest level that has a row, and `depth` the distance from the
    /// upper edge of the path to the bottom of the water.
    void Follow(int newLowest, float depth);
    /// Lets the water rise to the next level, with waves.
    void Rise();
    bool IsRising() const { return rising.IsRunning(); }
    /// Places the water at a level, without waves.
    void StandAt(int newLevel);
    void Close();

private:
    void InitializeComponent() override;
    void Show() const;

    Ref<Object> objCup, imgCupV, objWaveEff, objWaveEff_p;
    int lowestLevel = 1;
    float level = 1;  ///< level that the water reaches; a fraction while it rises
    Tween rising;
    NormalEffect waveEffect{1003};
};

}  // namespace watersort

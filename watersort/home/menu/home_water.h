#pragma once
#include "engine/motion/tween.h"
#include "framework/screens/ui_object.h"
#include "watersort/base/screens/normal_effect.h"

namespace watersort {

/// The water beside the path at home: it stands at the highest level that the player has reached.
class HomeWater : public UIObject {
public:
    /// Room below the first level.
    static constexpr float floor = 60;

    /// The path has moved: the lowest level that a row shows, and how deep the foot of its bed lies now.
    void Follow(int newLowest, float depth);
    /// With waves, up to the next level.
    void Rise();
    bool IsRising() const { return rising.IsRunning(); }
    /// It is calm, and stands there.
    void StandAt(int newLevel);
    void Close();

private:
    void InitializeComponent() override;
    void Show() const;

    Ref<Object> objCup, imgCupV, objWaveEff, objWaveEff_p;
    int lowestLevel = 1;
    float level = 1;  ///< between two of them on its way
    Tween rising;
    NormalEffect waveEffect{1003};
};

}  // namespace watersort

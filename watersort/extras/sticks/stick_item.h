#pragma once
#include "engine/motion/tween.h"
#include "watersort/extras/sticks/pick_item.h"
#include "watersort/extras/sticks/stick_size.h"
#include "watersort/level/tubes/vessel_item.h"

#include <vector>

namespace watersort {

/// Shows a stick with its beads, and animates the beads.
class StickItem : public VesselItem {
public:
    /// Shows the contents of `tube` as beads on the stick, without animation.
    void ShowTube(const Tube& tube);

    // ---- movement of beads, with speeds in units per second

    void LiftTop(int beads, float speed);
    void LowerAll(float speed);
    /// Moves the topmost beads to another stick: up over both sticks and down onto `target`. `speed` is in units per
    /// second.
    void HandOver(StickItem& target, int beads, float speed);
    bool IsMoving() const;

    void Reset() override;
    void ShowCompleted(bool isShown) override;
    void PlayCompletion(int effect) override;
    float CompletionTime() const override { return .8f; }

private:
    void InitializeComponent() override;
    void SetCapacity(int newCapacity);
    Vec2 Slot(int number) const { return {0, float(number) * size.pitch}; }
    Vec2 TopPoint() const { return {0, size.hover}; }
    void TurnBeads(bool areCompleted);
    void LoadCaps();
    Owned<PickItem> MakeBead();

    Ref<Object> objPicks, objComEff, imgCap;
    std::vector<Owned<PickItem>> beads;
    int capacity = 0;
    StickSize size;
    Tween capFading;
};

}  // namespace watersort

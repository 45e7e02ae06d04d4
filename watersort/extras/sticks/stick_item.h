#pragma once
#include "engine/motion/tween.h"
#include "watersort/extras/sticks/pick_item.h"
#include "watersort/extras/sticks/stick_size.h"
#include "watersort/level/tubes/vessel_item.h"

#include <vector>

namespace watersort {

/// The view of a stick with its beads, the lowest first.
class StickItem : public VesselItem {
public:
    /// Shows a tube of the record, with each bead in its slot.
    void ShowTube(const Tube& tube);

    // ---- movement of beads, with speeds in units per second

    void LiftTop(int beads, float speed);
    void LowerAll(float speed);
    /// Lets the topmost beads fly over the tops of both sticks and down onto the other one.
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

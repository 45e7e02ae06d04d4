#pragma once
#include "engine/motion/tween.h"
#include "watersort/extras/sticks/pick_item.h"
#include "watersort/extras/sticks/stick_size.h"
#include "watersort/level/tubes/vessel_item.h"

#include <vector>

namespace watersort {

/// What is seen of one stick and its beads, the lowest first.
class StickItem : public VesselItem {
public:
    /// As the record says, each bead in its slot.
    void ShowTube(const Tube& tube);

    // ---- beads move by themselves, in units a second

    void LiftTop(int beads, float speed);
    void LowerAll(float speed);
    /// The topmost ones fly over both tops and down onto the other stick.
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

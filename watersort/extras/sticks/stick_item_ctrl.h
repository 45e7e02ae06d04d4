#pragma once
#include "watersort/extras/sticks/stick_item.h"
#include "watersort/level/tubes/vessel.h"

namespace watersort {

/// A stick on the board, with its beads. Lifted beads hover above it, while the stick itself never moves.
class StickItemCtrl : public Vessel {
public:
    StickItemCtrl(TubeBoard& board, int index, const CupLayout::Place& place);
    ~StickItemCtrl() override;

    StickItem view;
    StickItem& View() override { return view; }

    void Lift() override;
    void PutDown() override;
    void PourInto(Vessel& target, const Step& step) override;
    void HurrySources() override {}
    /// Whether the player can use the stick. Beads that are still being put down can be lifted again immediately.
    bool IsWithinReach() const override { return IsIdle() || State() == CupState::CupDown; }
    void ShowContent() override { view.ShowTube(board.TubeOf(*this)); }
    void Refuse() override;

private:
    void Reset() override;
    /// Calls `next` when no bead moves any more.
    void Then(void (StickItemCtrl::*next)());
    Task<> WaitFor(void (StickItemCtrl::*next)());
    void Hold() { Enter(CupState::WaitPush); }
    void Land();
    void Settle() { ComeToRest(); }

    TaskScope flight;
};

/// Creates and arranges the sticks in levels with beads.
class StickKind : public VesselKind {
public:
    bool IsWanted() const override;
    CupLayout LayOut(Vec2 room, const std::vector<int>& lines) const override;
    Owned<Vessel> Make(TubeBoard& board, int index, const CupLayout::Place& place) const override;
    ExtraVesselProp Extra() const override {
        return {"mvx_yx_sk", "itemName_AddStick", "StickModel_addItemTip", "StickModel_AddTip"};
    }
    Finished Done() const override { return {"stick-small", "sticks-done"}; }
};

}  // namespace watersort

#pragma once
#include "engine/core/task.h"
#include "watersort/base/board/step.h"
#include "watersort/level/tubes/tube_board.h"
#include "watersort/level/tubes/vessel_item.h"

namespace watersort {

/// The current activity of a tube or stick.
enum class CupState {
    None,
    CupDown,        ///< being put down
    CupUp,          ///< being lifted
    CupIdel,        ///< standing in its place
    WaitPush,       ///< held up until the player chooses a target
    ParePushWater,  ///< moving over its target
    PushWater,      ///< pouring
    PushOver,       ///< returning to its place
    WaitReceive,    ///< standing, while a pour is on its way to it
    ReceiveWater,   ///< being filled
};

/// A container of colours on the board: a tube of water, or what a mode uses instead, such as a stick. It only animates
/// what the Board already contains, and makes no decisions.
class Vessel : public Tracked {
public:
    explicit Vessel(TubeBoard& board) : board(board) {}

    int Index() const { return index; }  ///< index of its contents in Board::Tubes()
    void SetIndex(int newIndex);
    virtual VesselItem& View() = 0;
    const CupLayout::Place& Place() const { return place; }
    void Stand(const CupLayout::Place& newPlace);

    CupState State() const { return state; }
    bool IsIdle() const { return state == CupState::CupIdel; }
    /// Whether the player can lift the vessel or pour into it.
    virtual bool IsWithinReach() const { return IsIdle(); }
    bool IsLifted() const { return state == CupState::CupUp || state == CupState::WaitPush; }
    bool IsReceiving() const { return state == CupState::WaitReceive || state == CupState::ReceiveWater; }
    /// Whether the vessel is completed: full of one colour. The animation for this may not have ended yet.
    bool IsCom() const { return isCom; }
    /// Whether the vessel stands in its place and doesn't play its completion.
    bool IsAtRest() const { return IsIdle() && !isCompleting; }
    /// Whether the vessel is the source or the target of a pour.
    bool IsPouring() const { return state >= CupState::ParePushWater; }

    virtual void Lift() = 0;
    virtual void PutDown() = 0;
    /// Animates a pour that the Board already contains. `target` must be of the same class as this vessel.
    virtual void PourInto(Vessel& target, const Step& step) = 0;
    /// Makes all vessels that pour into this one pour faster.
    virtual void HurrySources() = 0;
    /// Tells the player that nothing can be poured into the vessel: by a shake and a sound, in variants that have them.
    virtual void Refuse();

    /// Stops all animations and shows the vessel as it is in the Board.
    void Sync();
    /// Shows the colours that the Board contains for this vessel. Only call this while the vessel stands in its place.
    virtual void ShowContent() = 0;

protected:
    /// Called by Sync(). Cancels the animations and pours of the vessel.
    virtual void Reset() { View().Reset(); }
    /// Changes the state and logs it. `units` is the amount that is poured, and only appears in the log.
    void Enter(CupState newState, int units = 0);
    void ComeToRest();

    TubeBoard& board;
    int index = 0;
    CupLayout::Place place;
    TaskScope tasks;

private:
    void ShowCompletion(bool isAtOnce);
    Task<> Complete();

    CupState state = CupState::CupIdel;
    bool isCom = false, isCompleting = false;
};

/// A kind of vessel that a mode uses instead of tubes of water. Modes add theirs with CupCtrl::AddKind.
class VesselKind {
public:
    virtual ~VesselKind() = default;
    /// Whether the running level uses this kind.
    virtual bool IsWanted() const = 0;
    virtual CupLayout LayOut(Vec2 room, const std::vector<int>& lines) const = 0;
    virtual Owned<Vessel> Make(TubeBoard& board, int index, const CupLayout::Place& place) const = 0;
    /// Returns the id of the tube skin that is used during such a level. 0: the skin that the player has chosen.
    virtual int TubeSkin() const { return 0; }
    /// Whether the vessels have bottom taps, which the tap prop opens.
    virtual bool HasTaps() const { return false; }

    /// Icon and text keys of the prop that adds a vessel. `inVain` is the message if the prop can't be used. Where a
    /// value is empty, that of the prop for tubes is used.
    struct ExtraVesselProp {
        std::string_view icon, name, guide, inVain;
    };
    virtual ExtraVesselProp Extra() const { return {}; }
    /// Names of the images that show one or several completed vessels. If empty, images of tubes are used.
    struct Finished {
        std::string_view one, some;
    };
    virtual Finished Done() const { return {}; }
};

}  // namespace watersort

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

/// A container of colours on the board: a tube of water, or what a mode uses instead. It only animates what the board's
/// record already contains, and makes no decisions.
class Vessel : public Tracked {
public:
    explicit Vessel(TubeBoard& board) : board(board) {}

    int Index() const { return index; }  ///< of its tube in the record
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
    /// Whether the vessel is full of one colour. It already shows this, or is about to.
    bool IsCom() const { return isCom; }
    /// Whether the vessel stands in its place and doesn't play its completion.
    bool IsAtRest() const { return IsIdle() && !isCompleting; }
    /// Whether the vessel is the source or the target of a pour.
    bool IsPouring() const { return state >= CupState::ParePushWater; }

    virtual void Lift() = 0;
    virtual void PutDown() = 0;
    /// Animates a step of the record. `target` has the same class, since all vessels on a board are of one kind.
    virtual void PourInto(Vessel& target, const Step& step) = 0;
    /// Makes all vessels that pour into this one pour faster.
    virtual void HurrySources() = 0;
    /// Shows that nothing can be poured into the vessel.
    virtual void Refuse();

    /// Stops all animations and shows the state of the record.
    void Sync();
    /// Shows the colours that the record contains. Only for a vessel that stands in its place.
    virtual void ShowContent() = 0;

protected:
    /// Forgets everything that was under way.
    virtual void Reset() { View().Reset(); }
    /// `units` is the amount that is poured, for the log.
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
    /// The tube skin that counts as the one in use during such a level. 0: the player's.
    virtual int TubeSkin() const { return 0; }
    /// Whether the lowest colour can be let out through a tap.
    virtual bool HasTaps() const { return false; }

    /// The prop that adds a vessel: its icon, and the text keys of its name, of its guide and of the message if it
    /// can't be used. Empty values are as for tubes.
    struct ExtraVesselProp {
        std::string_view icon, name, guide, inVain;
    };
    virtual ExtraVesselProp Extra() const { return {}; }
    /// Images of one completed vessel, and of several. Empty values are as for tubes.
    struct Finished {
        std::string_view one, some;
    };
    virtual Finished Done() const { return {}; }
};

}  // namespace watersort

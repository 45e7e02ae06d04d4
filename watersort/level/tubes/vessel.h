#pragma once
#include "engine/core/task.h"
#include "watersort/base/board/step.h"
#include "watersort/level/tubes/cup_table.h"
#include "watersort/level/tubes/vessel_item.h"

namespace watersort {

/// What a tube or stick is doing.
enum class CupState {
    None,
    CupDown,        ///< is set down
    CupUp,          ///< is lifted
    CupIdel,        ///< stands
    WaitPush,       ///< is held until the player says where to pour
    ParePushWater,  ///< moves over its target
    PushWater,      ///< pours
    PushOver,       ///< goes back
    WaitReceive,    ///< stands, and something is on its way to it
    ReceiveWater,   ///< is being filled
};

/// Something on the board that holds colours: a tube of water, or what a mode puts in its place. It turns into motion
/// what the record says already, and decides nothing.
class Vessel : public Tracked {
public:
    explicit Vessel(CupTable& board) : board(board) {}

    int Index() const { return index; }  ///< of its tube in the record
    void SetIndex(int newIndex);
    virtual VesselItem& View() = 0;
    const CupLayout::Place& Place() const { return place; }
    void Stand(const CupLayout::Place& newPlace);

    CupState State() const { return state; }
    bool IsIdle() const { return state == CupState::CupIdel; }
    /// The player can take it, or pour into it.
    virtual bool IsWithinReach() const { return IsIdle(); }
    bool IsLifted() const { return state == CupState::CupUp || state == CupState::WaitPush; }
    bool IsReceiving() const { return state == CupState::WaitReceive || state == CupState::ReceiveWater; }
    /// It is full of one colour, and shows so or is about to.
    bool IsCom() const { return isCom; }
    /// It stands, and has nothing more to show.
    bool IsAtRest() const { return IsIdle() && !isCompleting; }
    /// Something leaves it or is on its way to it.
    bool IsPouring() const { return state >= CupState::ParePushWater; }

    virtual void Lift() = 0;
    virtual void PutDown() = 0;
    /// Pours as a step of the record says. All on a board are of one kind.
    virtual void PourInto(Vessel& target, const Step& step) = 0;
    /// All who pour into it do so faster.
    virtual void HurrySources() = 0;
    /// Says that nothing may be poured here.
    virtual void Refuse();

    /// Shows the record at once, with everything at rest.
    void Sync();
    /// Shows what the record says it holds, while it stands.
    virtual void ShowContent() = 0;

protected:
    /// What was under way is forgotten.
    virtual void Reset() { View().Reset(); }
    /// So many units flow from now on, or are to.
    void Enter(CupState newState, int units = 0);
    void ComeToRest();

    CupTable& board;
    int index = 0;
    CupLayout::Place place;
    TaskScope tasks;

private:
    void ShowCompletion(bool isAtOnce);
    Task<> Complete();

    CupState state = CupState::CupIdel;
    bool isCom = false, isCompleting = false;
};

/// What a level is played with, where it isn't tubes of water. A mode adds its own to the board (CupCtrl::AddKind).
class VesselKind {
public:
    virtual ~VesselKind() = default;
    /// The running level is played with it.
    virtual bool IsWanted() const = 0;
    virtual CupLayout LayOut(Vec2 room, const std::vector<int>& lines) const = 0;
    virtual Owned<Vessel> Make(CupTable& board, int index, const CupLayout::Place& place) const = 0;
    /// The skin that counts as the tube in use meanwhile. 0: the player's.
    virtual int TubeSkin() const { return 0; }
    /// Its lowest colour can be let out.
    virtual bool HasTaps() const { return false; }

    /// The prop that brings one more: its picture, and keys of its name and of what is said about it. Empty: as for
    /// tubes.
    struct OneMore {
        std::string_view icon, name, guide, inVain;
    };
    virtual OneMore Extra() const { return {}; }
    /// Pictures of one that is finished, and of some. Empty: those are tubes.
    struct Finished {
        std::string_view one, some;
    };
    virtual Finished Done() const { return {}; }
};

}  // namespace watersort

#pragma once
#include "engine/core/task.h"
#include "watersort/base/board/step.h"
#include "watersort/level/tubes/cup_item.h"
#include "watersort/level/tubes/cup_table.h"

#include <functional>
#include <vector>

namespace watersort {

/// What a tube is doing.
enum class CupState {
    None,
    CupDown,        ///< is set down
    CupUp,          ///< is lifted
    CupIdel,        ///< stands
    WaitPush,       ///< is held until the player says where to pour
    ParePushWater,  ///< moves over its target
    PushWater,      ///< pours
    PushOver,       ///< goes back
    WaitReceive,    ///< stands, and water is on its way to it
    ReceiveWater,   ///< is being filled
};

/// One tube of the board: turns into motion what the record says already. It decides nothing.
class CupItemCtrl : public Tracked {
public:
    CupItemCtrl(CupTable& board, int index, const CupLayout::Place& place);
    ~CupItemCtrl() override;

    const int index;  ///< of its tube in the record
    CupItem view;
    const CupLayout::Place& Place() const { return place; }
    void Stand(const CupLayout::Place& newPlace);

    CupState State() const { return state; }
    bool IsIdle() const { return state == CupState::CupIdel; }
    bool IsLifted() const { return state == CupState::CupUp || state == CupState::WaitPush; }
    bool IsReceiving() const { return state == CupState::WaitReceive || state == CupState::ReceiveWater; }
    /// It has its cork, or is about to get it.
    bool IsCom() const { return isCom; }
    /// It stands, and has nothing more to show.
    bool IsAtRest() const { return IsIdle() && !isCompleting; }
    /// Water leaves it or is on its way to it.
    bool IsPouring() const { return state >= CupState::ParePushWater; }

    void Lift();
    void PutDown();
    /// Pours as a step of the record says.
    void PourInto(CupItemCtrl& newTarget, const Step& step);
    /// Says that nothing may be poured here.
    void Refuse();
    /// All who pour into it do so faster.
    void HurrySources();

    /// Shows the record at once, with everything at rest.
    void Sync();

private:
    struct Aim {
        CupItem::Lip lip;
        Vec2 place;  ///< of that lip
    };
    Aim AimAt(const CupItemCtrl& other) const;

    Task<> PourOut(Ref<CupItemCtrl> receiver, Step step);
    Task<> TapOut(Ref<CupItemCtrl> receiver, Step step);
    /// Lets the step's water go, which falls from that place over the receiver. `take` removes it here, drop by drop.
    Task<> HandOver(Ref<CupItemCtrl> receiver, Step step, Vec2 from, std::function<void(float units)> take);
    Task<> Receive(Ref<CupItemCtrl> source, Step step, Vec2 from);
    /// Calls `show` with growing shares up to 1. The pour's speed shortens the time.
    Task<> Glide(int milliseconds, std::function<void(float share)> show);
    Task<> Complete();

    bool PoursInto(const CupItemCtrl& other) const;
    /// In units a second.
    float Flow() const;
    float Speed() const;
    float LeanToPour() const;
    void ComeToRest();
    /// Of the water that falls into it.
    void PlaySound();
    void StopSound();
    void ShowCompletion(bool isAtOnce);

    CupTable& board;
    CupLayout::Place place;
    CupState state = CupState::CupIdel;
    Ref<CupItemCtrl> target;                 ///< into which it pours
    CupItem::Lip lip = CupItem::Lip::Right;  ///< over which it does
    std::vector<Ref<CupItemCtrl>> sources;   ///< whose water is on its way here
    float speed = 1;                         ///< of its pour; taps on the target add to it
    bool isCom = false, isCompleting = false;
    int receiveWaterAudioID = -1, lastStream = 0;
    TaskScope tasks;
};

}  // namespace watersort

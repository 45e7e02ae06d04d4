#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "engine/ui/pointer.h"
#include "watersort/base/board/board.h"
#include "watersort/base/board/way_search.h"
#include "watersort/level/tubes/vessel.h"

#include <memory>
#include <optional>
#include <vector>

namespace watersort {

/// The board on the screen. A tap changes the record first, in the same call; then the tubes show it, several at once:
///
///     CupCtrl& board = CupCtrl::Instance();
///     board.LoadLevelCups(*objMid);
///     board.onPour.Add(Bind<&MainFunUICtrl::OnPour>(this));
class CupCtrl : public SingleClass<CupCtrl>, public CupTable {
public:
    CupCtrl();
    /// Levels of a mode may be played with something else than tubes of water.
    void AddKind(std::unique_ptr<VesselKind> kind) { kinds.push_back(std::move(kind)); }
    /// The lowest colour can be let out.
    bool HasTaps() const { return !kind || kind->HasTaps(); }
    VesselKind::OneMore Extra() const { return kind ? kind->Extra() : VesselKind::OneMore(); }
    VesselKind::Finished Done() const { return kind ? kind->Done() : VesselKind::Finished(); }

    // ---- a level

    /// Fills the room with the tubes of the running level. False, with a line, when it has none that can be read.
    bool LoadLevelCups(Object& area);
    /// The level from its start.
    void ResetAllCups();
    void RecycleCups();
    /// Ends the level once everything is sorted and nothing moves any more.
    void CheckLevelCom();
    /// The player has seen enough of the sorted board.
    void HurryEnd();
    /// The room has another size, or another tube stands in it.
    void RefreshLayout();

    // ---- play

    void Tap(Vessel& cup);
    /// The same by number, as hints and tests do it.
    void Tap(int index) { Tap(*cups.at(index)); }
    /// The lifted tube goes back to its place.
    void PutDown();
    /// Takes the last pour back; none when there is none, or water still flows.
    std::optional<Step> Undo();
    /// One more empty tube, until the level is left.
    void AddCup();
    /// The tubes are shaken; afterwards other colours lie in them.
    void PlayRearrAnim();
    void Redeal(std::vector<Tube> tubes);
    /// Asks for a pour that gets the player on. On an endless board any useful one does.
    void FindWay(WaySearch& search, Delegate<void(const Way&)> answer) const;
    /// The tap prop: until the next pour every tube also lets its lowest colour out.
    void SetTapReady(bool isReady);
    bool IsTapReady() const { return record.isTapReady; }
    /// With a tube in the hand every other one says whether it may be poured there.
    bool isShowPutTip = false;

    /// A tube was tapped, and has done what follows from it.
    Handlers<Vessel&> onTap;
    /// Every pour of the player, once it is in the record.
    Handlers<const Step&> onPour;
    /// He has taken the last one back.
    Handlers<> onUndone;
    /// A tube has got its cork.
    Handlers<> onCupCompleted;
    /// New tubes stand in the place of a completed one.
    Handlers<> onArrived;
    /// Nothing moves any more.
    Handlers<> onRest;

    // ---- how things are

    const std::vector<Tube>& Tubes() const { return record.Tubes(); }
    const Board& Record() const { return record; }
    bool IsLevelCom() const;
    const std::vector<Owned<Vessel>>& Cups() const { return cups; }
    Vessel* CurSelectCupItem() const { return selected.Get(); }
    bool IsAtRest() const;
    /// No water flows; a tube may be in the player's hand.
    bool CheckWaterOperateIsOver() const;
    int CompletedCups() const;
    /// On an endless board: a full one is about to make room for others.
    bool IsCupComing() const;
    /// Tubes that are full at the end of the level.
    int NeededCups() const;

    int likedSpeed = 1;  ///< what the player has chosen, times the normal one
    /// As fast as that.
    void ResetCupPushSpRatio();
    void AddCupPushSpRatio(int times);

    // ---- for the tubes

    const Tube& TubeOf(const Vessel& cup) const override { return record.Tubes()[cup.Index()]; }
    Object* Area() const override { return area.Get(); }
    const CupLayout& Layout() const override { return layout; }
    int NextOrder() override { return ++topOrder; }
    int ComEffectId() const override;
    float ComSoundHeight() const override;
    bool IsEndless() const override;
    void Vibrate() override;
    void OnCupRested(Vessel& cup) override;
    void OnCupCompleted(Vessel& cup) override;

private:
    void Forget();
    /// As many as the record has; the new ones stand from that place on.
    void MakeCups(int first);
    Vessel& MakeCup(int index);
    Owned<Vessel> MakeTube(int index);
    void RemoveCup(int index);
    void GoToPlaces();
    void Replace(Vessel& completed);
    void OnPress(Vessel& cup);
    void OnRelease(const PointerEvent& event);
    void PourFromHand(Vessel& target);
    void ShowFlags();
    void ShowTaps();
    Task<> LevelCom();

    std::vector<std::unique_ptr<VesselKind>> kinds;
    const VesselKind* kind = nullptr;  ///< of the running level; none: tubes of water
    Board& record;                     ///< that of the running level
    Ref<Object> area;
    CupLayout layout;
    std::vector<Owned<Vessel>> cups;
    Ref<Vessel> selected;
    Ref<Vessel> dragged;     ///< is held by the press that still lasts
    bool wasLifted = false;  ///< already before that press
    int topOrder = 0;
    bool isHaveComing = false;  ///< the end of the level has begun
    bool isHurried = false;
    TaskScope tasks;
};

}  // namespace watersort

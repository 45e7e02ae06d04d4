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

/// The tubes of the current level on the screen, and the player's taps on them. A pour changes the Board immediately;
/// the tubes then animate it, several at once:
///
///     CupCtrl& board = CupCtrl::Instance();
///     board.LoadLevelCups(*objMid);
///     board.onPour.Add(Bind<&MainFunUICtrl::OnPour>(this));
class CupCtrl : public SingleClass<CupCtrl>, public TubeBoard {
public:
    CupCtrl();
    /// Adds a kind of vessel that a mode uses instead of tubes of water.
    void AddKind(std::unique_ptr<VesselKind> kind) { kinds.push_back(std::move(kind)); }
    /// Whether the tubes of the current level have bottom taps, which the tap prop opens.
    bool HasTaps() const { return !kind || kind->HasTaps(); }
    VesselKind::ExtraVesselProp Extra() const { return kind ? kind->Extra() : VesselKind::ExtraVesselProp(); }
    VesselKind::Finished Done() const { return kind ? kind->Done() : VesselKind::Finished(); }

    // ---- a level

    /// Fills the area with the tubes of the running level. Logs an error and returns false if they can't be read.
    bool LoadLevelCups(Object& area);
    /// Restores the tubes as they were at the start of the level.
    void ResetAllCups();
    void RecycleCups();
    /// Once nothing moves any more, calls onRest and ends the level if everything is sorted.
    void CheckLevelCom();
    /// Called when the player taps after the level is won. Shortens the animations before the result screen.
    void HurryEnd();
    /// Arranges the tubes again, after their area or their number has changed.
    void RefreshLayout();

    // ---- play

    void Tap(Vessel& cup);
    /// Taps a tube by its index, for automatic play and tests.
    void Tap(int index) { Tap(*cups.at(index)); }
    /// Puts the lifted tube back into its place.
    void PutDown();
    /// Undoes the last pour. Returns nullopt if there is none, or while water flows.
    std::optional<Step> Undo();
    /// Adds an empty tube, which stays until the level is left.
    void AddCup();
    /// Shakes all tubes, as the animation of a shuffle. Call Redeal() afterwards to change their contents.
    void PlayRearrAnim();
    void Redeal(std::vector<Tube> tubes);
    /// Searches for a solution and passes it to `answer`. On an endless board, the answer is a single useful pour.
    void FindWay(WaySearch& search, Delegate<void(const Way&)> answer) const;
    /// Opens or closes the bottom taps. While they are open, one pour can take the lowest colour of a tube.
    void SetTapReady(bool isReady);
    bool IsTapReady() const { return record.isTapReady; }
    /// Whether marks show into which tubes the lifted one can be poured.
    bool isShowPutTip = false;

    /// Called after a tap on a tube was handled.
    Handlers<Vessel&> onTap;
    /// Called for each pour, after it was added to the record.
    Handlers<const Step&> onPour;
    /// Called after a pour was undone.
    Handlers<> onUndone;
    /// Called after a completed tube has played its effect.
    Handlers<> onCupCompleted;
    /// Called on an endless board when new tubes have replaced a completed one.
    Handlers<> onArrived;
    /// Called when the animations of all tubes have ended.
    Handlers<> onRest;

    // ---- current state

    const std::vector<Tube>& Tubes() const { return record.Tubes(); }
    const Board& Record() const { return record; }
    bool IsLevelCom() const;
    const std::vector<Owned<Vessel>>& Cups() const { return cups; }
    Vessel* CurSelectCupItem() const { return selected.Get(); }
    bool IsAtRest() const;
    /// Whether a board is loaded and no tube is pouring or being filled. A tube may be lifted.
    bool CheckWaterOperateIsOver() const;
    int CompletedCups() const;
    /// Whether a completed tube of an endless board is about to be replaced.
    bool IsReplacementDue() const;
    /// Returns how many tubes must be completed to win the level.
    int NeededCups() const;

    int likedSpeed = 1;  ///< the player's own pour speed, as a multiple of the normal one
    /// Returns to the player's own pour speed after the quick finish has changed it.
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
    /// Creates the vessels for tubes that were added to the Board, beginning at the index `first`.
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
    const VesselKind* kind = nullptr;  ///< kind of vessel in the current level; nullptr: tubes of water
    Board& record;                     ///< contents of the tubes and steps of the current level
    Ref<Object> area;
    CupLayout layout;
    std::vector<Owned<Vessel>> cups;
    Ref<Vessel> selected;
    Ref<Vessel> dragged;     ///< the lifted tube, until the press on it is released
    bool wasLifted = false;  ///< whether `dragged` was already lifted before the press
    int topOrder = 0;
    bool isHaveComing = false;  ///< whether the level is won and its final animation has begun
    bool isHurried = false;
    TaskScope tasks;
};

}  // namespace watersort

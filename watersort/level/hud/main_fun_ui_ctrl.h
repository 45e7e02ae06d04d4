#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "watersort/base/board/way_search.h"
#include "watersort/level/props/board_props.h"

#include <array>
#include <string>
#include <vector>

namespace watersort {

class MainFunUI;

/// What the screen around a level does: it keeps the props, starts levels anew, looks ahead whether the board can still
/// be won, and says when the player has to wait.
///
///     MainFunUICtrl& level = MainFunUICtrl::Instance();
///     level.RestartLevel(Bind<&GameRestartUI::OnRestarted>(this), true);
///     level.addCupItemControl.AddOneCup(true);    // won in place of giving up
///     level.tapItemControl.UseDirect(1, false);   // the same for the tap
class MainFunUICtrl : public SingleClass<MainFunUICtrl>, public PropBench {
public:
    MainFunUICtrl();

    /// The open screen; none outside of levels.
    MainFunUI* View() const;

    // ---- props

    RevoItemControl revoItemControl{*this};
    TapItemControl tapItemControl{*this};
    TipItemControl tipItemControl{*this};
    AddCupItemControl addCupItemControl{*this};
    RearrItemControl rearrItemControl{*this};

    MainFunPropControl* Prop(ItemType type) override;
    /// Those that stand on the bench in this level, from left to right.
    std::vector<MainFunPropControl*> PropsOnBar();
    /// A level starts: what was at work is over.
    void InitMainFunProItem();
    void OnBoardChanged() override;
    void OnCupAdded() override { onCupAdded(); }
    void Say(const std::string& text, bool isBrief) override;
    void PlayReRankEff() override;

    // ---- for those who accompany the player

    Handlers<> onLevelShown;  ///< it stands on the screen, and begins to come in
    Handlers<> onLevelReady;  ///< it has come in
    Handlers<> onLevelOver;   ///< it leaves the screen, or another one comes
    Handlers<> onRestarted;
    Handlers<> onCupAdded;

    // ---- start anew

    /// With `withAd` an ad may come first. `done` is called when the board is as it was at the start. Nothing happens
    /// while the level is being started anew already.
    void RestartLevel(Delegate<void()> done, bool withAd);
    bool isStartRestart = false;

    /// The player goes on with new pours.
    void Relive();

    // ---- can it still be won?

    /// Looks once the board is at rest. A lost board is told to the player; used up pours end the level.
    void CheckCurLevelIsHaveWay();
    void ShowNoWayTip() override;

    // ---- the player has to wait

    bool startAnimaCom = false;  ///< the level has come in
    /// Nothing on the screen can be tapped.
    bool IsFullMask() const;

    /// In a level that shows how pouring goes.
    bool IsShowPutTip() const;
    bool IsShowPutTipText() const;

    /// The screen closes.
    void CloseMainFunUIBefore();

private:
    std::array<MainFunPropControl*, 5> Props();
    bool IsItemStartUsing() const;
    bool IsReadyToLook() const;
    bool IsSettled() const;
    void OnPour(const Step& step);
    void OnQuickPass();
    void OnCupCompleted();
    void OnRest();
    void OnSolutionResult(const Way& way);
    Task<> Restart(Delegate<void()> done, bool withAd);

    WaySearch search;
    TaskScope tasks;
    bool isBoardNew = false;   ///< it has changed since the last look
    bool canPopEndUI = false;  ///< a lost board has not been spoken of yet
};

}  // namespace watersort

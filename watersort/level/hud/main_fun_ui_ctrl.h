#pragma once
#include "common/widgets/single_class.h"
#include "watersort/base/board/way_search.h"
#include "watersort/level/props/board_props.h"

#include <array>
#include <string>
#include <vector>

namespace watersort {

class CupItemCtrl;
class MainFunUI;

/// What the screen around a level does: it keeps the props, starts levels anew, looks ahead whether the board can still
/// be won, and says when the player has to wait.
///
///     MainFunUICtrl& level = MainFunUICtrl::Instance();
///     level.RestartLevel(Bind<&GameRestartUI::OnRestarted>(this), true);
///     level.addCupItemControl.AddOneCup(true);    // won in place of giving up
///     level.tapItemControl.UseDirect(1, false);   // the same for the tap
class MainFunUICtrl : public SingleClass<MainFunUICtrl> {
public:
    MainFunUICtrl();

    /// The open screen; none outside of levels.
    MainFunUI* View() const;

    // ---- props

    RevoItemControl revoItemControl;
    TapItemControl tapItemControl;
    TipItemControl tipItemControl;
    AddCupItemControl addCupItemControl;
    RearrItemControl rearrItemControl;

    /// By its kind; none for what is no prop.
    MainFunPropControl* Prop(ItemType type);
    /// Those that stand on the bench in this level, from left to right.
    std::vector<MainFunPropControl*> PropsOnBar();
    /// A level starts: what was at work is over.
    void InitMainFunProItem();
    /// A prop has changed the board.
    void OnBoardChanged();

    // ---- start anew

    /// With `withAd` an ad may come first. `done` is called when the board is as it was at the start. Nothing happens
    /// while the level is being started anew already.
    void RestartLevel(Delegate<void()> done, bool withAd);
    bool isStartRestart = false;

    // ---- can it still be won?

    /// Looks once the board is at rest. A lost board is told to the player; used up pours end the level.
    void CheckCurLevelIsHaveWay();
    void ShowNoWayTip();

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
    void OnTap(CupItemCtrl& cup);
    void OnPour(const Step& step);
    void OnCupCompleted();
    void OnRest();
    void OnSolutionResult(const Way& way);
    Task<> Restart(Delegate<void()> done, bool withAd);

    WaySearch search;
    TaskScope tasks;
    bool isBoardNew = false;   ///< it has changed since the last look
    bool canPopEndUI = false;  ///< a lost board has not been spoken of yet
    int clickRestartNum = 0;   ///< in this level
};

}  // namespace watersort

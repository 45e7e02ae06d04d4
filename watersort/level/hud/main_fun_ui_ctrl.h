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

/// The logic of the in-level screen: owns the props, restarts levels, checks whether the board can still be won, and
/// decides when the player has to wait.
///
///     MainFunUICtrl& level = MainFunUICtrl::Instance();
///     level.RestartLevel(Bind<&GameRestartUI::OnRestarted>(this), true);
///     level.addCupItemControl.AddOneCup(true);    // a tube as a second chance
///     level.tapItemControl.UseDirect(1, false);   // a tap, free of charge
class MainFunUICtrl : public SingleClass<MainFunUICtrl>, public PropHost {
public:
    MainFunUICtrl();

    /// Returns the open screen, or nullptr outside of levels.
    MainFunUI* View() const;

    // ---- props

    RevoItemControl revoItemControl{*this};
    TapItemControl tapItemControl{*this};
    TipItemControl tipItemControl{*this};
    AddCupItemControl addCupItemControl{*this};
    RearrItemControl rearrItemControl{*this};

    MainFunPropControl* Prop(ItemType type) override;
    /// Returns the props on the bench in this level, from left to right.
    std::vector<MainFunPropControl*> PropsOnBar();
    /// Resets the props and the search for a solution.
    void InitMainFunProItem();
    void OnBoardChanged() override;
    void OnCupAdded() override { onCupAdded(); }
    void ShowBenchText(const std::string& text, bool isBrief) override;
    void PlayReRankEff() override;

    // ---- events

    Handlers<> onLevelShown;  ///< the level is loaded, and its opening animation begins
    Handlers<> onLevelReady;  ///< the opening animation has ended
    Handlers<> onLevelOver;   ///< the screen closes, or is about to load another level
    Handlers<> onRestarted;
    Handlers<> onCupAdded;

    // ---- restart

    /// Resets the board and then calls `done`. With `withAd` an ad may be shown first. Does nothing if a restart is
    /// already under way.
    void RestartLevel(Delegate<void()> done, bool withAd);
    bool isStartRestart = false;

    /// Continues the level with additional pours.
    void Relive();

    // ---- whether the level can still be won

    /// If the board is at rest, checks whether it can still be won, and tells the player if not. If no pours are left,
    /// offers more instead.
    void CheckCurLevelIsHaveWay();
    void ShowNoWayTip() override;

    // ---- the player has to wait

    bool startAnimaCom = false;  ///< the opening animation has ended
    /// Whether nothing on the screen can be tapped.
    bool IsFullMask() const;

    /// Whether the level teaches how to pour, by marks on the tubes or by a text.
    bool IsShowPutTip() const;
    bool IsShowPutTipText() const;

    /// Called when the screen closes.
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
    bool isBoardNew = false;   ///< changed since the last check
    bool canPopEndUI = false;  ///< the player hasn't been told yet that the board is lost
};

}  // namespace watersort

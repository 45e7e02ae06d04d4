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
    /// Returns the props that the current level offers, in the order of their buttons from left to right.
    std::vector<MainFunPropControl*> PropsOnBar();
    /// Resets all props to the state of the board, and cancels the search for a solution. Called when a level starts,
    /// restarts or ends.
    void InitMainFunProItem();
    void OnBoardChanged() override;
    void OnCupAdded() override { onCupAdded(); }
    void ShowBenchText(const std::string& text, bool isBrief) override;
    void PlayReRankEff() override;

    // ---- events

    Handlers<> onLevelShown;  ///< called when a level is loaded and its opening animation begins
    Handlers<> onLevelReady;  ///< called when the opening animation has ended
    Handlers<> onLevelOver;   ///< called before the screen closes or loads a level
    Handlers<> onRestarted;
    Handlers<> onCupAdded;

    // ---- restart

    /// Resets the board and then calls `done`. With `withAd` an ad may be shown first. Does nothing if a restart is
    /// already under way.
    void RestartLevel(Delegate<void()> done, bool withAd);
    bool isStartRestart = false;

    /// Gives the player additional pours after the last one was used, and continues the level.
    void Relive();

    // ---- whether the level can still be won

    /// If the board is at rest, checks whether it can still be won, and tells the player if not. If no pours are left,
    /// offers more instead.
    void CheckCurLevelIsHaveWay();
    void ShowNoWayTip() override;

    // ---- the player has to wait

    bool startAnimaCom = false;  ///< whether the opening animation has ended
    /// Whether a cover blocks all taps on the level, for example during the opening animation or once the level is won.
    bool IsFullMask() const;

    /// Whether this is one of the first levels, in which marks show into which tubes the lifted one can be poured.
    bool IsShowPutTip() const;
    /// Whether the level shows a text that explains how to pour.
    bool IsShowPutTipText() const;

    /// Called before the screen closes. Cancels everything that is under way and removes the tubes.
    void CloseMainFunUIBefore();

private:
    bool IsItemStartUsing() const;
    bool IsReadyToLook() const;
    bool IsSettled() const;
    void OnPour(const Step& step);
    void OnQuickPass();
    void OnCupCompleted();
    void OnRest();
    void OnSolutionResult(const Way& way);
    Task<> Restart(Delegate<void()> done, bool withAd);

    const std::array<MainFunPropControl*, 5> props{&revoItemControl, &tapItemControl, &tipItemControl,
                                                   &addCupItemControl, &rearrItemControl};
    WaySearch search;
    TaskScope tasks;
    bool isBoardNew = false;   ///< whether the board has changed since it was last checked
    bool canPopEndUI = false;  ///< whether the pop-up about a lost board hasn't been shown yet
};

}  // namespace watersort

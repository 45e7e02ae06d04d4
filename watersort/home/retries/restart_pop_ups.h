#pragma once
#include "engine/ui/button.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// Base class of pop-ups that ask the player whether to restart the level, which is paused meanwhile.
class RestartQuestion : public UtilityPopUIBase {
protected:
    RestartQuestion() : UtilityPopUIBase(EUINode::UIAlert) {}

    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;

    virtual void OnBackClick() = 0;
    virtual void OnRestartClick() = 0;

private:
    Ref<Button> btnExit, btnBack, btnRestart;
};

/// Shown when no pour helps any more. Offers to return to the board or to restart.
class GameEndPopUI : public RestartQuestion {
public:
    /// Closes the pop-up. The level then shows a message that it can't be won any more.
    void OnBackClick() override;

private:
    void OnRestartClick() override;
};

/// Asks whether the level should really be restarted.
class GameRestartUI : public RestartQuestion {
    void OnBackClick() override;
    void OnRestartClick() override;
    void OnRestarted();
};

/// Says that the level was restarted.
class GameContinueUI : public UtilityPopUIBase {
public:
    GameContinueUI() : UtilityPopUIBase(EUINode::UIAlert) {}

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void AfterOpenAnim() override;
};

/// Says that the level was restarted from DeadReplayUI. Closes at any tap.
class ContinueGameUI : public BaseUI {
public:
    ContinueGameUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
};

}  // namespace watersort

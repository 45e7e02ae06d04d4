#pragma once
#include "engine/ui/button.h"
#include "watersort/base/screens/utility_pop_ui_base.h"

namespace watersort {

/// Something is asked in the middle of a level, which stands still meanwhile.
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

/// No pour leads on: look again, or start anew.
class GameEndPopUI : public RestartQuestion {
public:
    /// Back to the board, which says that it is stuck.
    void OnBackClick() override;

private:
    void OnRestartClick() override;
};

/// Whether the level is really to start anew.
class GameRestartUI : public RestartQuestion {
    void OnBackClick() override;
    void OnRestartClick() override;
    void OnRestarted();
};

/// The tubes stand as at the beginning.
class GameContinueUI : public UtilityPopUIBase {
public:
    GameContinueUI() : UtilityPopUIBase(EUINode::UIAlert) {}

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void AfterOpenAnim() override;
};

/// The same after a stuck board; any tap leads on.
class ContinueGameUI : public BaseUI {
public:
    ContinueGameUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
};

}  // namespace watersort

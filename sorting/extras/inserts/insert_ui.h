#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Shows the progress of the closet before a short break for an ad. Opened with the number of stars.
class PreInsertUI : public BaseUI {
public:
    PreInsertUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
    Task<> Break();
    /// Opens the screen with the thanks, whether an ad was shown or not.
    static void AfterInters();
};

/// Gives the player some coins as thanks for the wait.
class PostInsertUI : public BaseUI {
public:
    PostInsertUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
};

}  // namespace sorting

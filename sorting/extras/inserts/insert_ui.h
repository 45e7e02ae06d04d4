#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Shows the progress of the closet for two seconds, then an ad if there is one. Opened with the number of stars.
class PreInsertUI : public BaseUI {
public:
    PreInsertUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
    Task<> Break();
    /// Opens PostInsertUI, whether an ad was shown or not.
    static void AfterInters();
};

/// Thanks the player for the ad break with some coins.
class PostInsertUI : public BaseUI {
public:
    PostInsertUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
};

}  // namespace sorting

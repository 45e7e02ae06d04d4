#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// How far the closet has come, before a short break for an ad. Opened with the number of stars.
class PreInsertUI : public BaseUI {
public:
    PreInsertUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
    Task<> Break();
    /// Thanks follow, whether an ad came or not.
    static void AfterInters();
};

/// Some coins as thanks for the wait.
class PostInsertUI : public BaseUI {
public:
    PostInsertUI() : BaseUI(EUINode::UITip) {}

private:
    void OnCreate() override;
    void OpenLater() override;
};

}  // namespace sorting

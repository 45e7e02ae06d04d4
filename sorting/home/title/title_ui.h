#pragma once
#include "common/widgets/running_number.h"
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// The bar above everything: coins, the level's name, and the ways to settings, levels and looks.
class TitleUI : public BaseUI {
public:
    TitleUI() : BaseUI(EUINode::UIPopup) {}

    /// Drops in from above.
    void ShowUI();
    /// Where coins fly to.
    Object& GoldIcon() const { return *imgGold.Get(); }
    void RefreshGold();
    /// Its name, and the ways to other levels and to looks. Not while another title stands there.
    void ShowLevel(bool isShown) const;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;

    void OnMoneyChange(const Args*);
    void OnSetTitle(const Args* args);
    void OnLevelReady();
    void OnClickFridge(const Args*);
    void OnGridOpened() { LeadBack(false); }
    void OnGridClosed() { LeadBack(true); }
    void OnSuccess(const Args*);
    void OnSettle();
    void SetTitle(bool isInLevel);
    void ShowOutline();
    /// The back key opens the settings.
    void LeadBack(bool isLeading) const;
    void OpenScreen(const char* name);

    Ref<Object> top, imgGold;
    Ref<Text> textLevel;
    RunningNumber gold;
};

}  // namespace sorting

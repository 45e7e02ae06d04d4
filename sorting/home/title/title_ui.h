#pragma once
#include "common/widgets/running_number.h"
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// The bar at the top of all screens: coins, the level's name, and the buttons for settings, levels and skins.
class TitleUI : public BaseUI {
public:
    TitleUI() : BaseUI(EUINode::UIPopup) {}

    /// Slides the bar in from above.
    void ShowUI();
    /// Returns the coin icon of the bar, to which new coins fly.
    Object& GoldIcon() const { return *imgGold.Get(); }
    void RefreshGold();
    /// Shows or hides the level's name and the buttons for levels and skins. Screens with a title of their own hide
    /// them.
    void ShowLevel(bool isShown) const;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;

    void OnMoneyChange(const Args*);
    void OnSetTitle(const Args* args);
    void OnLevelReady();
    void OnClickFridge(const Args*);
    void OnGridOpened() { SetTakesBackKey(false); }
    void OnGridClosed() { SetTakesBackKey(true); }
    void OnSuccess(const Args*);
    void OnSettle();
    void SetTitle(bool isInLevel);
    void ShowOutline();
    /// Sets whether the back key opens the settings.
    void SetTakesBackKey(bool takesBackKey) const;
    void OpenScreen(const char* name);

    Ref<Object> top, imgGold;
    Ref<Text> textLevel;
    RunningNumber gold;
};

}  // namespace sorting

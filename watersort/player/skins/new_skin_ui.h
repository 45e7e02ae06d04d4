#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "common/widgets/nor_slider.h"
#include "framework/screens/base_ui.h"
#include "watersort/player/skins/new_skin_item.h"
#include "watersort/player/skins/new_skin_ui_control.h"

#include <optional>
#include <vector>

namespace watersort {

/// The skin screen, with a page for each kind of skins. Opened with the object that it fills, the scroll view around
/// that object, and whether it needs a background. Without an object, it is a screen of its own.
class NewSkinUI : public BaseUI {
public:
    NewSkinUI() : BaseUI(EUINode::UIStory) {}
    void Refresh() override;
    /// Hides the hint how to win a skin.
    void HideHint();

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;

    Task<> LoadRows(SkinType type);
    void PlaceFrames();
    void RefreshRows();
    void OnRowPressed(NewSkinItem& row);
    void ShowPage(SkinUIPageType page);
    void OnPage(int place);
    void AttachPages();
    void RefreshOperaBtns();
    Task<> ShowTimeCount();

    void ShowCoins();
    void ShowMarks();
    void Buy();
    void FlyCoins();
    void OnGotoAddCoin(const Args* args);

    Ref<NorSliderHorMono> skinContent;
    std::vector<SkinUIPageType> pages;  ///< pages of the screen, from left to right
    std::vector<Owned<NewSkinItem>> rows;
    Ref<NewSkinItem> hinted;  ///< the skin that shows the hint how to win it
    std::optional<FlyCoinAnima> coinFly;
};

}  // namespace watersort

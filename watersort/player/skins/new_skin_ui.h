#pragma once
#include "common/widgets/fly_coin_anima.h"
#include "common/widgets/nor_slider.h"
#include "framework/screens/base_ui.h"
#include "watersort/player/skins/new_skin_item.h"
#include "watersort/player/skins/new_skin_ui_control.h"

#include <optional>
#include <vector>

namespace watersort {

/// The skins, with a page for each kind: what the player has, wears, and can still win. Opened with the place that it
/// is to fill, the pages around it, and whether it needs a background; without a place it stands alone.
class NewSkinUI : public BaseUI {
public:
    NewSkinUI() : BaseUI(EUINode::UIStory) {}
    void Refresh() override;
    /// What a skin says about how it is won.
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
    std::vector<SkinUIPageType> pages;  ///< from left to right
    std::vector<Owned<NewSkinItem>> rows;
    Ref<NewSkinItem> hinted;  ///< says how it is won
    std::optional<FlyCoinAnima> coinFly;
};

}  // namespace watersort

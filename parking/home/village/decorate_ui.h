#pragma once
#include "framework/screens/screen.h"
#include "parking/player/village/decorate_offers.h"

#include <vector>

namespace parking {

/// A row of the decoration shop: a decoration with its price in gold or a button for a video.
class DecorateItem : public BaseItem {
public:
    explicit DecorateItem(DecorateSingData offer) : offer(offer) {}
    /// Updates the row after the decoration was bought or the player's gold has changed.
    void Show();

    const DecorateSingData offer;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void ShowPrice();
    void ShowBought();
    void Buy();
    void Watch();

    const DecorateConfig* piece = nullptr;
    Ref<Object> icon, btnAdParent, Free;
    Ref<Button> btnGoldBuy, btnAdBuy;
    Ref<Text> name, output, cost;
};

/// The shop for the decorations of a place in the village, at which the camera looks meanwhile. Bought ones are
/// replaced by a tick until the screen is opened again. A tap beside the rows closes it.
class DecorateUI : public BaseUI {
private:
    void InitializeComponent() override;
    void OnCreate() override;
    void CloseBefore() override;
    void ShowOffers();
    Task<> ShowTime();

    int area = 0;
    Ref<Button> btnClose;
    Ref<Text> RefreshTime;
    Ref<Object> layout, model;
    std::vector<Owned<DecorateItem>> rows;
};

}  // namespace parking

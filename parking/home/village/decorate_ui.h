#pragma once
#include "framework/screens/screen.h"
#include "parking/player/village/decorate_offers.h"

#include <vector>

namespace parking {

/// A piece on offer.
class DecorateItem : public BaseItem {
public:
    explicit DecorateItem(DecorateSingData offer) : offer(offer) {}
    /// Updates the row, since the piece may have been bought or become too expensive.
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

/// The pieces on offer for a place, at which the camera looks meanwhile. Bought pieces are replaced by a tick until the
/// screen is opened again. A tap beside the pieces closes it.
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

#pragma once
#include "watersort/base/screens/pooled_item.h"
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/extras/basket/special_gift_control.h"

#include <vector>

namespace watersort {

/// Shows a prop in the gardener's basket, with its amount.
class SpecialGiftPropItem : public PooledItem {
public:
    void SetData(const ComRewardData& prop);
};

/// Pop-up of the gardener's basket, which offers props for coins and for a video. Taken props fly to the close button.
class SpecialGiftUI : public UtilityPopUIBase {
public:
    void Refresh() override;

private:
    void InitializeComponent() override { obj = Get("obj"); }
    void OpenLater() override;
    void AfterOpenAnim() override;

    Task<> LoadProps(SpecialGiftType type);
    Task<> ShowTimeLeft();
    void ShowOffers();
    void FlyProps(std::string_view place);
    void Buy();
    void OnAdGift();

    std::vector<Owned<SpecialGiftPropItem>> props;
};

}  // namespace watersort

#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Offers up to three new skins before a level. Closing the screen leads straight into the level.
class ShopUI : public BaseUI {
public:
    ShopUI() : BaseUI(EUINode::UIWindow) {}

private:
    void OnCreate() override;
    void OnCloseShop();
    void ShowLevel(bool isShown) const;
};

}  // namespace sorting

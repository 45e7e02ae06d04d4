#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Offers up to three new looks before the next level. One tap closes it.
class ShopUI : public BaseUI {
public:
    ShopUI() : BaseUI(EUINode::UIWindow) {}

private:
    void OnCreate() override;
    void OnCloseShop();
    void ShowLevel(bool isShown) const;
};

}  // namespace sorting

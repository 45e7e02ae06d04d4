#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "sorting/home/shop/auto_scroll.h"
#include "sorting/player/skins/skin_control.h"

namespace sorting {

/// A row of the shop, which shows a skin and sells it for coins or for watching a video.
class ShopItem : public Component {
public:
    Ref<Image> imgItemBgO, imgItemBgS, blockBG, ImgItemO, ImgItem;
    Ref<Text> txtUnlock, txtPriceO, txtPrice, txtUnlockAD, txtTip;
    Ref<Button> btnBuy;
    Ref<UIVideoBtn> btnBuyAD;
    Ref<AutoScroll> ItemScroll1, ItemScroll2;

    void InitItem(const ShopOffer& newOffer);

private:
    void ShowLook();
    void OnBuy();
    void SayTooPoor();
    void Give();
    std::string PlainPicture() const;
    std::string Picture() const;

    ShopOffer offer;
    bool isSold = false;
    double saidUntil = 0;
};
DESCRIBE(ShopItem, imgItemBgO, imgItemBgS, blockBG, ImgItemO, ImgItem, txtUnlock, txtPriceO, txtPrice, txtUnlockAD,
         txtTip, btnBuy, btnBuyAD, ItemScroll1, ItemScroll2)

}  // namespace sorting

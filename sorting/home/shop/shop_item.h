#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "sorting/home/shop/auto_scroll.h"

namespace sorting {

/// One offer of the shop: the look that was just tried on, or a surprise.
class ShopItem : public Component {
public:
    Ref<Image> imgItemBgO, imgItemBgS, blockBG, ImgItemO, ImgItem;
    Ref<Text> txtUnlock, txtPriceO, txtPrice, txtUnlockAD, txtTip;
    Ref<Button> btnBuy;
    Ref<UIVideoBtn> btnBuyAD;
    Ref<AutoScroll> ItemScroll1, ItemScroll2;

    /// `isVideoOnly`: coins don't buy it.
    void InitItem(int newSkin, bool isSurprise, bool isVideoOnly);

private:
    void OnBuy();
    void OnVideo(bool isWatched);
    void Give();
    std::string PlainPicture() const;
    std::string Picture() const;

    int skin = 0, price = 0;
    bool isSurprise = false, isSold = false;
};
DESCRIBE(ShopItem, imgItemBgO, imgItemBgS, blockBG, ImgItemO, ImgItem, txtUnlock, txtPriceO, txtPrice, txtUnlockAD,
         txtTip, btnBuy, btnBuyAD, ItemScroll1, ItemScroll2)

}  // namespace sorting

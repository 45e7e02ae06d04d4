#include "sorting/home/shop/auto_scroll.h"

#include "common/tables/table.h"
#include "engine/core/random.h"
#include "engine/scene/object.h"
#include "framework/screens/pictures.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/player/skins/skin_config.h"

namespace sorting {

void AutoScroll::Created() {
    height = transform.Height();
    start = transform.AnchoredPosition().y;
}

void AutoScroll::ShowPictures(const std::string& plain, const std::string& look) const {
    SetSprite(imgO, plain, "ItemIcon");
    SetSprite(imgS, look, "ItemIcon");
}

void AutoScroll::ShowAny() const {
    const auto& kinds = TableOf<ItemSkinConfig>();
    const auto& looks = TableOf<ShopItemConfig>();
    const ItemSkinConfig& kind = *(kinds.begin() + Random::Shared().Int(0, kinds.Count() - 1));
    if (kind.SkinNumber.empty()) return;
    const int look = kind.SkinNumber[size_t(Random::Shared().Int(0, int(kind.SkinNumber.size()) - 1))];
    ShowPictures(looks.Find(kind.itemNumber[0])->ImgPath, looks.Find(look)->ImgPath);
}

void AutoScroll::Stop(std::string plain, std::string look) {
    constexpr int turns = 2;
    lastPlain = std::move(plain);
    lastLook = std::move(look);
    turnsLeft = turns;
    const bool leavesAfterTheFirst = start != 0 && transform.AnchoredPosition().y <= 0;
    if (leavesAfterTheFirst) ++turnsLeft;  // or else nothing is in the window for a while
    if (!isSpinning) ShowPictures(lastPlain, lastLook);
}

/// Down through the window, and in again from above.
void AutoScroll::Step(float seconds) {
    if (!isSpinning) return;
    constexpr float panels = 2.2f;  ///< a second
    const bool isFirst = start == 0;
    float y = transform.AnchoredPosition().y - height * panels * seconds;
    if (isFirst && turnsLeft == 0 && y <= 0) {
        y = 0;
        isSpinning = false;
    }
    if (y <= -height) {
        y += 2 * height;
        if (turnsLeft > 0) --turnsLeft;
        turnsLeft == 0 ? ShowPictures(lastPlain, lastLook) : ShowAny();
        if (!isFirst && turnsLeft == 0) {
            y = height;
            isSpinning = false;
        }
    }
    transform.SetAnchoredPosition({transform.AnchoredPosition().x, y});
}

}  // namespace sorting

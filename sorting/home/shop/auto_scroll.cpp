/*
 * Scrolls a panel through a cycle of two panel heights and changes its pictures whenever it jumps
 * back to the top. Until Stop() sets a goal, the goal is infinite and the pictures are random.
 */
#include "sorting/home/shop/auto_scroll.h"

#include "common/tables/table.h"
#include "engine/core/random.h"
#include "engine/scene/object.h"
#include "framework/screens/pictures.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/player/skins/skin_config.h"

#include <algorithm>
#include <cmath>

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
    // A kind without other skins leaves the previous pictures in place.
    if (kind.SkinNumber.empty()) return;
    const int look = kind.SkinNumber[size_t(Random::Shared().Int(0, int(kind.SkinNumber.size()) - 1))];
    ShowPictures(looks.Find(kind.itemNumber[0])->ImgPath, looks.Find(look)->ImgPath);
}

void AutoScroll::Stop(std::string plain, std::string look) {
    constexpr float least = 3;
    lastPlain = std::move(plain);
    lastLook = std::move(look);
    // The goal is even because a cycle is two heights long. From a way of 4.3, (4.3 + 3) / 2 is
    // rounded up to 4, and the goal is 8.
    goal = 2 * std::ceil((way + least) / 2);  // where the first panel is in the window again
    isSpinning = true;
}

/// Moves the panel down through the window, and in again from above.
void AutoScroll::Step(float seconds) {
    if (!isSpinning) return;
    constexpr float speed = 2.2f;
    way = std::min(way + speed * seconds, goal);
    const float before = transform.AnchoredPosition().y;
    const float y = height - std::fmod(way * height + height - start, 2 * height);
    // A larger y means the panel has jumped to the top. The final pictures go in at the last jump
    // before the goal.
    if (y > before) goal - way <= 1 ? ShowPictures(lastPlain, lastLook) : ShowAny();
    transform.SetAnchoredPosition({transform.AnchoredPosition().x, y});
    isSpinning = way < goal;
}

}  // namespace sorting

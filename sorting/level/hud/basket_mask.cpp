/*
 * Draws flat marks on the canvas that follow the baskets of the 3D scene. SetMask() makes a sign
 * and a hidden arrow for each basket, so it has to run again when the row gets new baskets;
 * LateStep() then projects points of each basket onto the canvas to place them. The other methods
 * switch arrows and scale signs in this shared list, and leave the position of the signs to
 * LateStep().
 */
#include "sorting/level/hud/basket_mask.h"

#include "engine/motion/tween.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "framework/screens/pictures.h"
#include "sorting/level/placing/move_control.h"

namespace sorting {

namespace {

constexpr float signScale = .5f, chosenScale = .7f;
constexpr Vec3 arrowPlace{0, 2.4f, 0};  ///< above the rim of the basket, below the tools

const char* SignOf(ItemType type, bool isReward) {
    if (isReward) return "vo_yxy_yq";
    switch (type) {
        case ItemType::Tops: return "vo_yx_yj";
        case ItemType::Bottoms: return "vo_yx_kz";
        case ItemType::Simple_Top: return "vo_yx_scw";
        default: return "vo_yx_box";
    }
}

Object& AddPicture(Object& parent, const char* sprite) {
    Object& object = Object::Create("mark", &parent);
    Image& image = object.Add<Image>();
    image.isMaskable = false;  // not clipped, since the row is as wide as the window
    SetSpriteNow(&image, sprite, "MainUI", true);
    return object;
}

}  // namespace

void BasketMask::SetMask() {
    for (const Mark& mark : marks) {
        if (mark.sign) mark.sign->Destroy();
        if (mark.arrow) mark.arrow->Destroy();
    }
    marks.clear();
    const ClosetBoard& board = *MoveControl::Instance().Board();
    for (const Ref<ItemGroupEntity>& basket : board.row.Baskets()) {
        Object& sign = AddPicture(object, SignOf(basket->itemType, board.score.isReward));
        sign.transform.SetScale(signScale);
        sign.transform.SetPivot({.5f, 0});  // grows upwards, because the window ends below it
        Object& arrow = AddPicture(object, "vo_yd_jt");
        arrow.SetActive(false);
        marks.push_back({basket, &sign, &arrow});
    }
}

void BasketMask::LateStep(float) {
    constexpr Vec3 front{1.9f, .4f, -2};
    const Camera& camera = *SceneObjFinder::Instance().camera.Get();
    const auto placeOf = [&](const Mark& mark, Vec3 point) {
        return Canvas::ToRect(object, camera.ToScreen(mark.basket->transform.ToWorld(point)));
    };
    for (const Mark& mark : marks) {
        if (!mark.basket) continue;
        // Half the height at the normal scale, so that an unselected sign is centred on the point.
        // The lower edge stays there when the sign grows: with a height of 100 it reaches from -25
        // to 25, and when chosen from -25 to 45.
        const Vec2 half(0, mark.sign->transform.Height() * signScale / 2);
        mark.sign->transform.SetAnchoredPosition(placeOf(mark, front) - half);
        // Only x follows the basket. The tween from PointAt() owns y, and setting it here would
        // stop the bouncing.
        if (mark.arrow->IsActive())
            mark.arrow->transform.SetAnchoredPosition(
                {placeOf(mark, arrowPlace).x, mark.arrow->transform.AnchoredPosition().y});
    }
}

void BasketMask::SelectBasketTipByType(GridType type) {
    for (const Mark& mark : marks)
        if (mark.basket && !mark.basket->IsEmpty() && Takes(type, mark.basket->itemType)) PointAt(mark);
}

void BasketMask::SelectBasketTip(const ItemGroupEntity& basket) {
    for (const Mark& mark : marks)
        if (mark.basket.Get() == &basket) PointAt(mark);
}

void BasketMask::PointAt(const Mark& mark) {
    constexpr float height = 50, seconds = .4f;
    // An arrow that is already bouncing is left alone; otherwise another call would set it back
    // and start a second tween.
    if (mark.arrow->IsActive()) return;
    const Camera& camera = *SceneObjFinder::Instance().camera.Get();
    const Vec2 place = Canvas::ToRect(object, camera.ToScreen(mark.basket->transform.ToWorld(arrowPlace)));
    mark.arrow->SetActive(true);
    mark.arrow->transform.SetAnchoredPosition(place);
    MoveYTo(*mark.arrow.Get(), place.y + height, seconds).Yoyo();
}

void BasketMask::ShowChosen() {
    for (const Mark& mark : marks) {
        if (!mark.sign) continue;
        // Without the first test, a mark with an empty basket reference would equal an empty
        // selection and be enlarged.
        const bool isChosen = mark.basket && mark.basket == MoveControl::Instance().selectedBasket;
        StopTweensOf(*mark.sign.Get());
        ScaleTo(*mark.sign.Get(), isChosen ? chosenScale : signScale, .2f).Eased(Ease::OutBack);
    }
    UnselectBasketTipByType();
}

void BasketMask::UnselectBasketTipByType() {
    for (const Mark& mark : marks) {
        if (!mark.arrow) continue;
        StopTweensOf(*mark.arrow.Get());
        // Being inactive is also how PointAt() knows that it may start the arrow again.
        mark.arrow->SetActive(false);
    }
}

}  // namespace sorting

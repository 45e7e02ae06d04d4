/*
 * Lines up the baskets as children of one shared row object and scrolls them by changing that
 * object's x. Hold, Drag and LetGo record the finger's movement, and Step, called once per frame,
 * turns it into a speed and lets the row coast after release. Fit derives the limits least and
 * most from the window's width, and scrolling is clamped to them.
 */
#include "sorting/level/baskets/basket_row.h"

#include "engine/platform/window.h"
#include "sorting/level/cupboard/scene_obj_finder.h"

#include <algorithm>
#include <cmath>

namespace sorting {

namespace {
constexpr float step = 5.2f;     ///< from one basket to the next
constexpr float margin = 2.9f;   ///< from the middle of the outermost basket to the edge of the screen
constexpr float forward = 1.5f;  ///< how far the baskets stand behind the row's origin
constexpr float slowing = 5;     ///< rate at which the speed decays, per second

Object& RowObject() { return *SceneObjFinder::Instance().items.Get(); }
}  // namespace

BasketRow::BasketRow(const std::vector<ClosetPlan::Basket>& plan, int level) {
    for (const ClosetPlan::Basket& each : plan) {
        Object& object = Object::Create("basket" + std::to_string(baskets.size()), &RowObject());
        object.layer = SceneObjFinder::basketLayer;
        object.transform.SetPosition({step * float(baskets.size()), 0, forward});
        auto& basket = object.Add<ItemGroupEntity>();
        basket.Init(each, level, int(baskets.size()));
        baskets.push_back(&basket);
    }
    Fit();
    // Starts at the first basket. The row object is shared and may still stand where an earlier
    // row left it.
    MoveTo(most);
}

BasketRow::~BasketRow() {
    // Only the baskets are destroyed, because the row object belongs to SceneObjFinder and is used
    // again.
    for (const Ref<ItemGroupEntity>& basket : baskets)
        if (basket) basket->object.Destroy();
}

// ---- scrolling

void BasketRow::Fit() {
    const float half = SceneObjFinder::Instance().HalfRowWidth();
    // Without the max, an empty row would compute 0 - 1 in size_t and wrap around to a huge
    // length.
    const float length = step * float(std::max<size_t>(baskets.size(), 1) - 1);
    const bool isAllSeen = length + 2 * margin <= 2 * half;
    // Example with 3 baskets, so length = 10.4: if half is 9, all fit (16.2 <= 18) and both limits
    // are -5.2, which centres the row and stops scrolling. If half is 6, most is -3.1 and least is
    // -7.3, which puts the first or last basket 2.9 from its edge. least never exceeds most, as
    // std::clamp requires.
    most = isAllSeen ? -length / 2 : margin - half;
    least = isAllSeen ? most : half - margin - length;
    MoveTo(Clamped(Place()));
}

float BasketRow::Place() const { return RowObject().transform.Position().x; }
float BasketRow::Clamped(float x) const { return std::clamp(x, least, most); }

void BasketRow::MoveTo(float x) const {
    Vec3 place = RowObject().transform.Position();
    place.x = x;
    RowObject().transform.SetPosition(place);
}

void BasketRow::Hold() {
    isHeld = true;
    speed = dragged = 0;
    // A slide started by SetItemCenter would otherwise keep pulling the row away from the finger.
    StopTweensOf(RowObject());
}

void BasketRow::Drag(float pixels) {
    // Dragging across the whole window moves the row by the whole visible width: with half = 6 and
    // 1200 pixels, 100 pixels are 1 unit.
    const float units = pixels * 2 * SceneObjFinder::Instance().HalfRowWidth() / float(Window::Instance().Width());
    dragged += units;
    MoveTo(Clamped(Place() + units));
}

void BasketRow::Step(float seconds) {
    if (seconds <= 0) return;
    if (isHeld) {
        constexpr float freshness = .4f;
        // Moves the speed 40% of the way to that of the last frame, which smooths out jerks.
        // Dragging 0.1 units in each 0.02 s frame means 5 units/s, so the speed goes 0, 2, 3.2 and
        // so on. A finger that rests lets it fade, so letting go then doesn't fling the row.
        speed += (std::exchange(dragged, 0.f) / seconds - speed) * freshness;
        return;
    }
    constexpr float slowest = .3f;
    if (std::abs(speed) < slowest) return;
    MoveTo(Clamped(Place() + speed * seconds));
    // The exponential makes the slowdown independent of the frame rate. From 5 units/s the row
    // stops after about 0.56 s.
    speed *= std::exp(-slowing * seconds);
}

void BasketRow::SetItemCenter(const ItemGroupEntity& basket) {
    // With speed left over, Step would move the row at the same time as the tween.
    speed = 0;
    StopTweensOf(RowObject());
    Vec3 place = RowObject().transform.Position();
    place.x = Clamped(-basket.transform.Position().x);
    MoveLocalTo(RowObject(), place, .5f);
}

ItemGroupEntity* BasketRow::FindFilled() const {
    const float half = SceneObjFinder::Instance().HalfRowWidth();
    // Returns how far a basket is from the middle of the screen, which is at x = 0.
    const auto awayOf = [&](const Ref<ItemGroupEntity>& basket) {
        return std::abs(Place() + basket->transform.Position().x);
    };
    Ref<ItemGroupEntity> nearest;
    for (const Ref<ItemGroupEntity>& basket : baskets)
        if (!basket->IsEmpty() && (!nearest || awayOf(basket) < awayOf(nearest))) nearest = basket;
    // A basket counts as visible up to half - 1.45 from the middle, so 4.55 if half is 6. If all
    // baskets are empty, nearest is null and so is the result.
    return nearest && awayOf(nearest) > half - margin / 2 ? nearest.Get() : nullptr;
}

void BasketRow::Leave() {
    constexpr float down = 14, seconds = .5f;
    StopTweensOf(RowObject());
    for (const Ref<ItemGroupEntity>& basket : baskets)
        MoveLocalTo(basket->object, basket->transform.Position() - Vec3(0, down, 0), seconds).Eased(Ease::InBack);
}

}  // namespace sorting

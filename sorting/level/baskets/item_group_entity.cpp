/*
 * Holds the things of one basket as a stack: Add lays a thing into the next slot of the basket's
 * layout, and TakeTop removes the one added last. The index in waiting is also the slot in the
 * layout, so the order of that list decides where things lie. The reactions animate the basket's
 * own object, and its things move along as children.
 */
#include "sorting/level/baskets/item_group_entity.h"

#include "common/tables/table.h"
#include "engine/models/models.h"
#include "engine/models/solid.h"
#include "engine/physics/box.h"
#include "sorting/base/tables/layouts.h"

#include <fmt/format.h>

namespace sorting {

namespace {
// The width of 5 is just below the 5.2 between baskets in the row, so the tap areas of neighbours
// don't overlap.
constexpr Vec3 tapSize{5, 4.6f, 4.2f};
}  // namespace

void ItemGroupEntity::Init(const ClosetPlan::Basket& plan, int level, int place) {
    groupid = plan.group;
    configItemId = plan.item;
    number = place;
    // Uses the plan's number, not the place in the row, so the id doesn't depend on where the
    // basket stands.
    uid = fmt::format("{}_{}_{}", level, plan.group, plan.number);
    // Without a row for its kind, the basket gets no model and keeps the default size, but it can
    // still be tapped.
    if (const ThingConfig* thing = TableOf<ThingConfig>().Find(groupid)) {
        size = thing->Size();
        Object& basket = Models::Instance().Build("Basket/" + thing->basket, &object);
        basket.SetLayerBelow(object.layer);
    }
    Box& box = object.Add<Box>();
    box.center = {0, tapSize.y / 2, 0};
    box.size = tapSize;
}

void ItemGroupEntity::UpdateItemSkin(const std::string& newLook) {
    look = newLook;
    for (const Ref<ItemEntity>& thing : waiting) thing->LoadModel(look);
}

// ---- content

void ItemGroupEntity::Add(ItemEntity& thing) {
    // The thing may still be flying here, and a running tween would override the place that Lay
    // gives it.
    StopTweensOf(thing.object);
    thing.object.PutInto(object);
    thing.object.SetLayerBelow(object.layer);
    thing.SetState(GridType::None);
    // The size before push_back is the index that the thing is about to get.
    Lay(thing, waiting.size());
    waiting.push_back(&thing);
}

// The basket must not be empty, since Top reads the last element without a check.
ItemEntity& ItemGroupEntity::TakeTop() {
    ItemEntity& top = Top();
    waiting.pop_back();
    return top;
}

void ItemGroupEntity::Lay(ItemEntity& thing, size_t slot) const {
    const ItemGroupInfo* layout = BasketLayout(groupid);
    // A thing beyond the layout's slots stays in the basket but keeps the transform it came with.
    if (!layout || slot >= layout->LocalPosArray.size() || slot >= layout->localRotArray.size()) return;
    thing.transform.SetPosition(layout->LocalPosArray[slot]);
    thing.transform.SetAngles(layout->localRotArray[slot]);
    thing.transform.SetScale(layout->size);
}

// ---- reactions

void ItemGroupEntity::OnSelect() {
    StopTweensOf(object);
    ScaleTo(object, 1.1f, .2f).Eased(Ease::OutBack);
}

void ItemGroupEntity::OnDeselect() {
    StopTweensOf(object);
    // Stopping the tweens can cut a shake off halfway, so the tilt is reset here.
    transform.SetAngles(Vec3(0));
    ScaleTo(object, 1, .2f);
}

void ItemGroupEntity::Shake() {
    constexpr float degrees = 3, seconds = .1f;
    constexpr int swings = 5;
    // Repeated taps don't restart the shake, which takes 0.5 s in total.
    if (shake.IsRunning()) return;
    shake = PunchAngle(object, degrees, seconds * swings, swings);
}

}  // namespace sorting

/*
 * Loads an effect's template, places it under its parent and waits until it has ended. Run does
 * this in order: load, Put, Play, then the callback with the effect's id. The setters store their
 * value and also apply it if the object exists, so changes made during loading take effect in Put.
 * Flying and line effects replace Play, while loading and drawing order work the same for each
 * kind.
 */
#include "framework/effects/base_effect.h"

#include "engine/motion/tween.h"
#include "engine/ui/canvas.h"
#include "framework/effects/swarm.h"
#include "framework/resources/asset_bundle_module.h"

#include <cmath>
#include <limits>

namespace framework {

namespace {
constexpr float lineLength = 256;

int NextUid() {
    static int last = 0;
    return ++last;
}

// Type 1 with the name "coin" gives "effects/fly/coin". A type outside the enum falls through to
// the common folder.
std::string TemplateOf(const EffectData& data) {
    switch (EffectKind(data.type)) {
        case EffectKind::UI: return "effects/ui/" + data.res;
        case EffectKind::Fly: return "effects/fly/" + data.res;
        case EffectKind::Line: return "effects/line/" + data.res;
        case EffectKind::Scene: return "effects/scene/" + data.res;
    }
    return "effects/" + data.res;
}

/// Turns the upper side of the object in that direction.
void TurnUpTowards(Object& object, Vec3 way) {
    // atan2 measures from the x axis, but the upper side points along y, hence the 90 degrees
    // less: the way (0, 5) gives 0 and (5, 0) gives -90. Without a direction the object keeps its
    // angle.
    if (way.x != 0 || way.y != 0) object.transform.SetAngle(glm::degrees(std::atan2(way.y, way.x)) - 90);
}
}  // namespace

BaseEffect::BaseEffect(const EffectData& data, const EffectPlace& place, Object& parent)
    : UID(NextUid()), Config(data), place(place), parent(&parent) {
    const bool isOnInterface = Canvas::Of(parent);
    // Here the order becomes an explicit 0 in the layer of `place`, instead of one above the
    // surrounding canvas. `this->` is needed because the parameter hides the member.
    if (!place.parent && isOnInterface && place.order == EffectPlace::automatic) this->place.order = 0;
}

BaseEffect::~BaseEffect() {
    if (object) object->Destroy();
}

Task<> BaseEffect::Run(Delegate<void(int uid)> onComplete) {
    const int uid = UID;  // copied, since `arrived` may close the effect
    const Ref<Object> loaded = co_await AssetbundleModule::LoadPrefab(TemplateOf(Config));
    if (loaded && parent) {
        Put(*loaded.Get());
        co_await Play();
    } else if (loaded) {
        // The parent has gone during loading. `object` was not set, so the destructor wouldn't
        // remove the loaded object.
        loaded->DestroyNow();
    }
    // Also reached when loading fails, so that the owner can drop the effect. The callback may
    // destroy this object, so no member may be used after it.
    onComplete(uid);
}

void BaseEffect::Put(Object& loaded) {
    object = &loaded;
    loaded.SetParent(parent.Get());
    loaded.transform.SetPosition(place.position);
    loaded.transform.SetAngles(place.rotation);
    // Comes after the parent and the local position, since it has to replace the latter.
    if (worldPosition) loaded.transform.SetWorldPosition(*worldPosition);
    ApplyOrder();
    loaded.SetActive(isActive);
}

Task<> BaseEffect::Play() {
    const double now = Frame::Current().time;
    // The time counts from here, so loading doesn't shorten it. Without a duration the wait ends
    // when the object is gone.
    const double end = Config.duration > 0 ? now + Config.duration : std::numeric_limits<double>::infinity();
    co_await Until([this, end] { return !IsThere() || Frame::Current().time >= end; });
}

// ---- changes while it plays

void BaseEffect::SetPosition(Vec3 position) {
    place.position = position;
    // The later call wins: otherwise Put would still apply an older world position.
    worldPosition.reset();
    if (object) object->transform.SetPosition(position);
}

void BaseEffect::SetWorldPosition(Vec3 position) {
    worldPosition = position;
    if (object) object->transform.SetWorldPosition(position);
}

void BaseEffect::SetActive(bool active) {
    isActive = active;
    if (object) object->SetActive(active);
}

void BaseEffect::SetOrder(SortingLayer layer, int order) {
    place.layer = layer;
    place.order = order;
    if (object) ApplyOrder();
}

void BaseEffect::ApplyOrder() {
    if (place.order == EffectPlace::asDrawn) return;
    SortingLayer layer = place.layer;
    int order = place.order;
    if (order == EffectPlace::automatic) {
        const Canvas* around = Canvas::Of(*parent.Get());
        if (!around) return;
        layer = around->layer;
        order = around->order + 1;
    }
    Canvas* sheet = object->Get<Canvas>();
    if (!sheet) {
        sheet = &object->Add<Canvas>();
        sheet->taps = false;
        if (!Canvas::Of(*parent.Get())) sheet->camera.clear();  // the scene's cameras draw it
    }
    // Collected once, while the components still have the template's values. A component drawn at
    // 3 gets 13 for order 10 and then 23 for order 20; reading the current values again would give
    // 33.
    if (drawnOrders.empty())
        for (Component* each : object->GetAll<Component>())
            if (const auto* sorted = dynamic_cast<Sorted*>(each); sorted && (sorted->HasOwnPlace() || each == sheet))
                drawnOrders.emplace_back(each, sorted->order);
    for (const auto& [component, drawn] : drawnOrders) {
        auto* sorted = dynamic_cast<Sorted*>(component.Get());
        if (!sorted) continue;
        sorted->layer = layer;
        sorted->order = order + drawn;
    }
}

// ---- the kinds that move

Task<> FlyEffect::Play() {
    // A template with a Swarm reports each piece itself; others fly as a whole and report once
    // below. The duration in the table isn't used in either case.
    if (Swarm* swarm = object->Get<Swarm>()) {
        swarm->FlyTo(place.target, place.arrived);
        co_await Until([this] { return !IsThere() || !object->Get<Swarm>()->IsFlying(); });
        co_return;
    }
    TurnUpTowards(*object.Get(), place.target - object->transform.WorldPosition());
    const Tween flight = MoveInWorldTo(*object.Get(), place.target, place.time);
    co_await Until([this, flight] { return !IsThere() || !flight.IsRunning(); });
    if (IsThere()) place.arrived();
}

LineEffect::LineEffect(const EffectData& data, const EffectPlace& place, Object& root)
    : BaseEffect(data, place, root), start(place.parent ? place.parent->transform.WorldPosition() : Vec3(0)) {}

Task<> LineEffect::Play() {
    Transform& line = object->transform;
    const Transform& root = object->Parent()->transform;
    // Measured in the root's units, because the scale below applies there: a distance of 512 gives
    // a vertical scale of 512 / 256 = 2.
    const float length = glm::distance(Vec2(root.ToLocal(start)), Vec2(root.ToLocal(place.target)));
    line.SetWorldPosition(start);
    TurnUpTowards(*object.Get(), place.target - start);
    line.SetScale({line.Scale().x, length / lineLength, line.Scale().z});
    return BaseEffect::Play();
}

}  // namespace framework

#include "engine/ui/draw_list.h"

#include "engine/scene/world.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace engine {

namespace {
/// Whether the sides of a rectangle are parallel to the axes of the world, so that four numbers describe its clip area.
bool IsUpright(const Transform& place) {
    const Mat4& world = place.ToWorld();
    const float least = 1e-4f * (std::abs(world[0].x) + std::abs(world[1].y));
    const auto isNone = [&](float slope) { return std::abs(slope) <= least; };
    return isNone(world[0].y) && isNone(world[0].z) && isNone(world[1].x) && isNone(world[1].z);
}

Vec4 Intersection(Vec4 a, Vec4 b) {
    return {std::max(a.x, b.x), std::max(a.y, b.y), std::min(a.z, b.z), std::min(a.w, b.w)};
}
}  // namespace

bool DrawList::Sheet::IsSeenBy(const Camera& camera) const {
    return this->camera.empty() ? camera.Sees(objectLayer) : camera.object.name == this->camera;
}

bool DrawList::Known::IsSame() const {
    return sorted->order == order && sorted->layer == layer &&
           (!canvas || (canvas->sorts == sorts && canvas->camera == camera));
}

bool DrawList::AreSeenTogether(int sheet, int other) const {
    const Sheet &a = sheets[sheet], &b = sheets[other];
    return a.root == b.root && a.objectLayer == b.objectLayer;
}

void DrawList::Refresh() {
    if (listed != Object::orderChanges || !std::ranges::all_of(known, &Known::IsSame)) List();
    for (Enclosure& each : enclosures) Evaluate(each);
}

void DrawList::List() {
    listed = Object::orderChanges;
    ++changes;
    walked.clear();
    sheets.clear();
    known.clear();
    enclosures.assign(1, {});
    for (const Object* object : World::Instance().TopObjects()) Walk(*object, {});
    Sort();
}

DrawList::Role DrawList::RoleOf(const Component& component) {
    const auto [place, isNew] = roles.try_emplace(&component.Kind());
    if (isNew)
        place->second = {
            dynamic_cast<const Canvas*>(&component) != nullptr, dynamic_cast<const AlphaGroup*>(&component) != nullptr,
            dynamic_cast<const Mask*>(&component) != nullptr, dynamic_cast<const Graphic*>(&component) != nullptr,
            dynamic_cast<const Sorted*>(&component) != nullptr};
    return place->second;
}

void DrawList::Walk(const Object& object, Around around) {
    if (!object.IsActive()) return;
    const auto forEach = [&](auto Role::* role, const auto& call) {
        for (const auto& component : object.Components())
            if (component->IsRunning() && RoleOf(*component).*role) call(*component);
    };
    forEach(&Role::isCanvas, [&](Component& component) {
        const auto& canvas = static_cast<const Canvas&>(component);
        known.push_back({&canvas, &canvas, canvas.layer, canvas.order, canvas.sorts, canvas.camera});
        const Canvas* root = around.sheet < 0 ? nullptr : sheets[around.sheet].root;
        if (!root || (canvas.sorts && canvas.HasOwnPlace()))
            around.sheet = AddSheet(canvas, root ? root : &canvas, around);
    });
    forEach(&Role::isGroup, [&](Component& component) {
        around.enclosure = Enclose({around.enclosure, nullptr, static_cast<const AlphaGroup*>(&component)});
    });
    forEach(&Role::isGraphic,
            [&](Component& component) { Add(static_cast<Graphic&>(component), RoleOf(component), around); });
    forEach(&Role::isMask, [&](Component& component) {
        around.enclosure = Enclose({around.enclosure, static_cast<const Mask*>(&component)});
    });
    for (const Object* child : object.Children()) Walk(*child, around);
}

void DrawList::Add(Graphic& graphic, Role role, Around around) {
    if (around.sheet < 0) around.sheet = SceneSheet(graphic.object.layer);
    if (role.isSorted) {
        const auto& sorted = dynamic_cast<const Sorted&>(graphic);
        known.push_back({&sorted, nullptr, sorted.layer, sorted.order, true, {}});
        if (sorted.HasOwnPlace()) around.sheet = AddSheet(sorted, sheets[around.sheet].root, around);
    }
    walked.push_back({&graphic, around.sheet, around.enclosure});
}

int DrawList::AddSheet(const Sorted& sorted, const Canvas* root, Around around) {
    Sheet sheet;
    if (around.sheet >= 0) sheet = sheets[around.sheet];
    sheet.root = root;
    if (root) {
        sheet.camera = root->camera;
        sheet.objectLayer = root->object.layer;
    }
    if (sorted.layer != SortingLayer::Inherited) sheet.layer = sorted.layer;
    sheet.order = sorted.order;
    sheets.push_back(sheet);
    return int(sheets.size()) - 1;
}

int DrawList::SceneSheet(int objectLayer) {
    for (size_t i = 0; i < sheets.size(); ++i)
        if (!sheets[i].root && sheets[i].objectLayer == objectLayer && sheets[i].layer == SortingLayer::Inherited &&
            sheets[i].order == 0)
            return int(i);
    sheets.push_back({.objectLayer = objectLayer});
    return int(sheets.size()) - 1;
}

int DrawList::Enclose(Enclosure enclosure) {
    enclosures.push_back(enclosure);
    return int(enclosures.size()) - 1;
}

void DrawList::Sort() {
    sheetOrder.resize(sheets.size());
    std::iota(sheetOrder.begin(), sheetOrder.end(), 0);
    std::ranges::sort(sheetOrder, {}, [&](int i) { return std::tuple(sheets[i].layer, sheets[i].order, i); });

    starts.assign(sheets.size(), 0);
    for (const Entry& entry : walked) ++starts[entry.sheet];
    int next = 0;
    for (const int sheet : sheetOrder) next += std::exchange(starts[sheet], next);
    entries.resize(walked.size());
    for (const Entry& entry : walked) entries[starts[entry.sheet]++] = entry;
}

void DrawList::Evaluate(Enclosure& each) {
    if (each.outer < 0) return;
    const Enclosure& outer = enclosures[each.outer];
    each.alpha = outer.alpha * (each.group ? std::clamp(each.group->alpha, 0.f, 1.f) : 1);
    each.clip = outer.clip;
    const int self = int(&each - enclosures.data());
    const bool cuts = each.mask && (each.mask->shape || !IsUpright(each.mask->transform));
    const int cutter = cuts ? self : outer.cutter;
    if (cutter != each.cutter) ++changes;
    each.cutter = cutter;
    each.cutters = outer.cutters + cuts;
    if (!each.mask || cuts) return;
    const Rect place = each.mask->transform.Rect();
    const Vec3 a = each.mask->transform.ToWorld(Vec3(place.min, 0));
    const Vec3 b = each.mask->transform.ToWorld(Vec3(place.Max(), 0));
    each.clip =
        Intersection(each.clip, {std::min(a.x, b.x), std::min(a.y, b.y), std::max(a.x, b.x), std::max(a.y, b.y)});
}

bool DrawList::IsCutOff(const Entry& entry, Vec3 world) const {
    if (!entry.graphic->isMaskable) return false;
    bool isInside = true, isMasked = false;
    for (int i = entry.enclosure; i >= 0; i = enclosures[i].outer) {
        const Mask* mask = enclosures[i].mask;
        if (!mask) continue;
        isMasked = true;
        const Vec2 point = mask->transform.ToLocal(world);
        const Graphic* picture = mask->shape ? mask->object.Get<Graphic>() : nullptr;
        isInside = isInside && (picture ? picture->IsHit(point) : mask->transform.Rect().Contains(point));
    }
    return isMasked && isInside == entry.graphic->isOutsideMasks;
}

}  // namespace engine

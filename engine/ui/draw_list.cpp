/*
 * Collects the running graphics of active objects in drawing order, with the sorted group and clip
 * scope that apply to each. Refresh() must run before the results are read: it rebuilds the list
 * when the object tree or a recorded sorting field has changed, and updates the clip scopes in
 * either case. For a rebuild, Walk() passes the current group and scope down the tree, then Sort()
 * orders the groups. Entries refer to both by index, so the indices hold only until the next
 * rebuild.
 */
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
    // Rectangles that don't overlap give a left edge beyond the right one: 0 to 10 and 20 to 30
    // become 20 to 10.
    return {std::max(a.x, b.x), std::max(a.y, b.y), std::min(a.z, b.z), std::min(a.w, b.w)};
}
}  // namespace

bool DrawList::SortedGroup::IsSeenBy(const Camera& camera) const {
    return this->camera.empty() ? camera.Sees(objectLayer) : camera.object.name == this->camera;
}

bool DrawList::Known::IsSame() const {
    return sorted->order == order && sorted->layer == layer &&
           (!canvas || (canvas->sorts == sorts && canvas->camera == camera));
}

bool DrawList::AreSeenTogether(int sortedGroup, int other) const {
    const SortedGroup &a = sortedGroups[sortedGroup], &b = sortedGroups[other];
    return a.root == b.root && a.objectLayer == b.objectLayer;
}

void DrawList::Refresh() {
    // The counter is compared first, so if it differs, the pointers stored in known are not
    // followed.
    if (listed != Object::orderChanges || !std::ranges::all_of(known, &Known::IsSame)) List();
    for (ClipScope& each : clipScopes) Evaluate(each);
}

void DrawList::List() {
    listed = Object::orderChanges;
    ++changes;
    walked.clear();
    sortedGroups.clear();
    known.clear();
    // Clip scope 0 has no mask or group, and every chain of outer scopes ends at it.
    clipScopes.assign(1, {});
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
    // The order of these steps matters: canvases and alpha groups apply to graphics on the same
    // object, while a mask is added after them and so clips only the children.
    forEach(&Role::isCanvas, [&](Component& component) {
        const auto& canvas = static_cast<const Canvas&>(component);
        known.push_back({&canvas, &canvas, canvas.layer, canvas.order, canvas.sorts, canvas.camera});
        const Canvas* root = around.sortedGroup < 0 ? nullptr : sortedGroups[around.sortedGroup].root;
        // The outermost canvas opens a group in any case. One nested in it does so only if it
        // sorts and has its own place, and the outermost stays the root.
        if (!root || (canvas.sorts && canvas.HasOwnPlace()))
            around.sortedGroup = AddSortedGroup(canvas, root ? root : &canvas, around);
    });
    forEach(&Role::isGroup, [&](Component& component) {
        around.clipScope = AddClipScope({around.clipScope, nullptr, static_cast<const AlphaGroup*>(&component)});
    });
    forEach(&Role::isGraphic,
            [&](Component& component) { Add(static_cast<Graphic&>(component), RoleOf(component), around); });
    forEach(&Role::isMask, [&](Component& component) {
        around.clipScope = AddClipScope({around.clipScope, static_cast<const Mask*>(&component)});
    });
    for (const Object* child : object.Children()) Walk(*child, around);
}

void DrawList::Add(Graphic& graphic, Role role, Around around) {
    if (around.sortedGroup < 0) around.sortedGroup = SceneGroup(graphic.object.layer);
    if (role.isSorted) {
        const auto& sorted = dynamic_cast<const Sorted&>(graphic);
        known.push_back({&sorted, nullptr, sorted.layer, sorted.order, true, {}});
        // The caller's position is not changed, because around is a copy: the new group applies to
        // this graphic and not to the object's children.
        if (sorted.HasOwnPlace())
            around.sortedGroup = AddSortedGroup(sorted, sortedGroups[around.sortedGroup].root, around);
    }
    walked.push_back({&graphic, around.sortedGroup, around.clipScope});
}

int DrawList::AddSortedGroup(const Sorted& sorted, const Canvas* root, Around around) {
    SortedGroup sortedGroup;
    // The layer can be inherited through this copy, but the order can't: sorted.order replaces it
    // even if it is 0.
    if (around.sortedGroup >= 0) sortedGroup = sortedGroups[around.sortedGroup];
    sortedGroup.root = root;
    if (root) {
        sortedGroup.camera = root->camera;
        sortedGroup.objectLayer = root->object.layer;
    }
    if (sorted.layer != SortingLayer::Inherited) sortedGroup.layer = sorted.layer;
    sortedGroup.order = sorted.order;
    sortedGroups.push_back(sortedGroup);
    return int(sortedGroups.size()) - 1;
}

int DrawList::SceneGroup(int objectLayer) {
    for (size_t i = 0; i < sortedGroups.size(); ++i)
        if (!sortedGroups[i].root && sortedGroups[i].objectLayer == objectLayer &&
            sortedGroups[i].layer == SortingLayer::Inherited && sortedGroups[i].order == 0)
            return int(i);
    sortedGroups.push_back({.objectLayer = objectLayer});
    return int(sortedGroups.size()) - 1;
}

int DrawList::AddClipScope(ClipScope clipScope) {
    clipScopes.push_back(clipScope);
    return int(clipScopes.size()) - 1;
}

void DrawList::Sort() {
    groupOrder.resize(sortedGroups.size());
    std::iota(groupOrder.begin(), groupOrder.end(), 0);
    // The index breaks ties, so groups of equal layer and order stay in the order of the walk.
    std::ranges::sort(groupOrder, {},
                      [&](int i) { return std::tuple(sortedGroups[i].layer, sortedGroups[i].order, i); });

    starts.assign(sortedGroups.size(), 0);
    for (const Entry& entry : walked) ++starts[entry.sortedGroup];
    int next = 0;
    // This turns counts into start positions: if group 1 comes before group 0 and they have 3 and
    // 2 entries, group 1 starts at 0 and group 0 at 3.
    for (const int sortedGroup : groupOrder) next += std::exchange(starts[sortedGroup], next);
    entries.resize(walked.size());
    for (const Entry& entry : walked) entries[starts[entry.sortedGroup]++] = entry;
}

void DrawList::Evaluate(ClipScope& each) {
    if (each.outer < 0) return;
    // Outer scopes are added before those inside them, so Refresh() has already updated this one.
    const ClipScope& outer = clipScopes[each.outer];
    each.alpha = outer.alpha * (each.group ? std::clamp(each.group->alpha, 0.f, 1.f) : 1);
    each.clip = outer.clip;
    const int self = int(&each - clipScopes.data());
    // Four numbers can't describe a mask that has a shape or is slanted, so it becomes the cutter
    // and leaves the clip rectangle of the outer scope as it is.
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
    for (int i = entry.clipScope; i >= 0; i = clipScopes[i].outer) {
        const Mask* mask = clipScopes[i].mask;
        if (!mask) continue;
        isMasked = true;
        const Vec2 point = mask->transform.ToLocal(world);
        const Graphic* picture = mask->shape ? mask->object.Get<Graphic>() : nullptr;
        isInside = isInside && (picture ? picture->IsHit(point) : mask->transform.Rect().Contains(point));
    }
    // A widget without masks is never cut off. Others are hidden unless the point is inside all
    // masks, and those with isOutsideMasks are hidden exactly when it is.
    return isMasked && isInside == entry.graphic->isOutsideMasks;
}

}  // namespace engine

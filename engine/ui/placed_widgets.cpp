/*
 * Finds out what differs from the last frame and rewrites the corners of those widgets. Refresh
 * takes over the draw list if that has changed, updates items whose transform or look differs, and
 * collects the affected areas in `changes`. Update uses Write for a new shape and Move for a mere
 * change of place; once an item outgrows its range, MakeRoom lays out the buffer and fills it
 * anew. TakeList has to come first, because the later steps rely on items standing in the order of
 * the entries, with the outlines of masks behind them.
 */
#include "engine/ui/placed_widgets.h"

#include "engine/platform/window.h"
#include "engine/render/graphics_card.h"
#include "engine/render/picture_detail.h"
#include "engine/scene/object.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <unordered_map>

namespace engine {

namespace {
size_t LookOf(const Shape& shape, const Material* material) {
    size_t look = std::hash<const void*>()(material);
    for (const Shape::Run& run : shape.runs) {
        // The shift binds tighter than ^, so the first vertex is moved by one bit before it is
        // mixed in. Multiplying before each addition makes the order of the runs count, too.
        const size_t part =
            std::hash<const void*>()(run.texture.get()) ^ size_t(run.firstVertex) << 1 ^ size_t(run.kind);
        look = look * 1099511628211u + part;
    }
    return look;
}
}  // namespace

int PlacedWidgets::Refresh(bool haveOtherClipScopes, bool areSeenAnew) {
    changes.clear();
    written.clear();
    isListed = listChanges != DrawList::Instance().Changes();
    if (isListed) TakeList();
    // Called before the condition, not inside it, because it also records `lastPlace` of the
    // items, which the next frame compares with.
    const bool hardlyMove = HardlyMove();
    if (hardlyMove && !haveOtherClipScopes && !areSeenAnew && textureChanges == Texture::allChanges) return 0;
    // After a new list the numbers of clip scopes may mean other masks, so each of them counts as
    // changed.
    cutsAnew.assign(outlines.size(), isListed);
    for (size_t i = 0; i < items.size(); ++i) {
        Item& item = items[i];
        if (item.placed == item.transform->Changes() && item.HasSameLook()) {
            // Which pictures are needed depends on cameras and window size, even if the widget
            // itself is unchanged.
            if (areSeenAnew) FetchPictures(item);
            continue;
        }
        // Reports the old area, so it must come before Update replaces the box. The second call
        // further down reports the new area; a widget that moves from left to right thus leaves
        // two changes.
        MarkChange(item);
        Update(item);
        written.push_back(int(i));
    }
    // Update leaves the buffers alone while room is lacking, so boxes are up to date only after
    // this. Marking the new areas has to wait for it.
    if (needsRoom) MakeRoom();
    for (const int item : written) MarkChange(items[item]);
    if (textureChanges != Texture::allChanges) FindOtherTextures();
    // Comes after both rounds of MarkChange, which set the flags of outlines that were updated.
    if (haveOtherClipScopes || std::ranges::find(cutsAnew, true) != cutsAnew.end()) FindOtherSurroundings();
    return int(written.size());
}

bool PlacedWidgets::Item::HasSameLook() const {
    // A plain rectangle has no look of its own: only its transform can change it.
    return !graphic || (!graphic->isChanged && graphic->shapeNumber == shapeNumber &&
                        graphic->isMaskable == isMaskable && graphic->isOutsideMasks == isOutsideMasks);
}

/// Whether widgets have only moved, and by less than is visible. Widgets that have just stopped are always updated.
bool PlacedWidgets::HardlyMove() {
    // With a graphics card no step is less than 0, so a single changed widget is enough to make
    // Refresh go on. Otherwise, movements below a quarter of a pixel can wait.
    const float leastStep = HasGraphicsCard() ? 0 : .25f;  // pixels
    bool hardlyMove = !isListed;                           // new widgets have no corners yet
    for (Item& item : items) {
        const uint32_t place = item.transform->Changes();
        // Compares with the last frame, not with the last writing. If a widget was written at
        // count 5, and was at 7 in the last frame and still is, it has stopped and needs its final
        // place.
        const bool isAtRest = std::exchange(item.lastPlace, place) == place;
        if (item.placed == place && item.HasSameLook()) continue;
        hardlyMove = hardlyMove && !isAtRest && item.HasSameLook() && StepOf(item) < leastStep;
    }
    return hardlyMove;
}

/// Returns how many pixels the corners have moved since they were written.
float PlacedWidgets::StepOf(const Item& item) const {
    float most = 0;
    // Infinity is above any least step and so forces an update where the written corners can't be
    // compared: for plain rectangles, outlines and outdated shapes.
    if (!item.graphic || !item.graphic->HasUpToDateShape() || item.outlineOf >= 0) return INFINITY;
    if (item.graphic->Alpha() <= 0) return 0;
    const Vec2 half = Window::Instance().Size() / 2.f;
    for (const Camera* camera : Camera::ByDepth()) {
        if (!sortedGroups[item.sortedGroup].IsSeenBy(*camera)) continue;
        const Mat4 toView = camera->ViewProjection();
        // Dividing by w gives -1 to 1 across the window, and half its size turns that into pixels.
        // The offset to the middle is left out, as it cancels in the distance.
        const auto onScreen = [&](const Vec4& place) { return Vec2(place) / place.w * half; };
        // These corners are already in the world and in the order of the shape's vertices, so both
        // can be walked in step. Only the current vertices need the transform.
        const DrawBuffers::Corner* written = buffers.corners.data() + item.first;
        for (const Vertex& vertex : item.graphic->shape.vertices) {
            const Vec2 now = onScreen(toView * (item.transform->Drawn() * Vec4(vertex.position, 1)));
            most = std::max(most, glm::distance(now, onScreen(toView * Vec4((written++)->position, 1))));
        }
    }
    return most;
}

void PlacedWidgets::MarkChange(const Item& item) {
    // An outline isn't drawn as a widget; its change matters to what it cuts, which
    // FindOtherSurroundings looks up later. The index of a widget comes from its address, so
    // `item` must be an element of `items`, not a copy.
    if (item.outlineOf >= 0)
        cutsAnew[item.outlineOf] = true;
    else
        changes.push_back({item.box, sortedGroups[item.sortedGroup], int(&item - items.data())});
}

void PlacedWidgets::FindOtherTextures() {
    const auto isOther = [&](const Shape::Run& run) {
        return run.texture && run.texture->LastChange() > textureChanges;
    };
    for (const Item& item : items)
        if (item.graphic && std::ranges::any_of(item.graphic->shape.runs, isOther)) MarkChange(item);
    // Set after the search, which needs the old count to tell which textures have changed since.
    textureChanges = Texture::allChanges;
}

void PlacedWidgets::FindOtherSurroundings() {
    const auto entries = DrawList::Instance().Entries();
    const auto clipScopes = DrawList::Instance().ClipScopes();
    const auto isCutAnew = [&](int cutter) {
        // Goes from one cutting mask to the next one around it, so a change of an outer mask also
        // reaches widgets in nested ones. A negative cutter ends the walk.
        for (; cutter >= 0; cutter = clipScopes[clipScopes[cutter].outer].cutter)
            if (cutsAnew[cutter]) return true;
        return false;
    };
    // Entries and items share their index here; the outlines behind them are not visited.
    for (size_t i = 0; i < entries.size(); ++i) {
        Item& item = items[i];
        const DrawList::ClipScope& now = clipScopes[entries[i].clipScope];
        if (item.clip == now.clip && item.alpha == now.alpha && item.cutters == now.cutters && !isCutAnew(now.cutter))
            continue;
        item.clip = now.clip;
        item.alpha = now.alpha;
        item.cutters = now.cutters;
        MarkChange(item);
    }
}

bool PlacedWidgets::Item::IsCut() const {
    // The clip rectangle holds its minimum in x and y and its maximum in z and w. A box from 10 to
    // 20 within a clip from 0 to 100 on both axes is inside; touching the border still counts as
    // inside.
    const bool isInside = box.min.x >= clip.x && box.min.y >= clip.y && box.max.x <= clip.z && box.max.y <= clip.w;
    return isMaskable && (isOutsideMasks || !isInside);
}

bool PlacedWidgets::HaveOutlines() const {
    return std::ranges::any_of(outlines, [](int item) { return item >= 0; });
}

void PlacedWidgets::FetchPictures(Item& item) {
    if (!item.graphic) return;
    const Vec2 screen = Window::Instance().Size();
    const bool isOutline = item.outlineOf >= 0;
    bool isShrunk = false;
    // The sum is formed with |= so that the textures are loaded for each camera that sees the
    // widget, even after one has reported shrinking. Outlines skip the test of the sorted group.
    for (const Camera* camera : Camera::ByDepth())
        if (isOutline || sortedGroups[item.sortedGroup].IsSeenBy(*camera))
            isShrunk |=
                LoadVisibleTextures(item.graphic->shape, camera->ViewProjection() * item.transform->Drawn(), screen);
    // A picture that begins or stops being shrunk may need another way of drawing, so the grouping
    // of widgets has to be looked at again.
    haveOtherLooks |= std::exchange(item.isShrunk, isShrunk) != isShrunk;
}

void PlacedWidgets::TakeList() {
    const DrawList& list = DrawList::Instance();
    listChanges = list.Changes();
    std::vector<Item> before = std::exchange(items, {});
    const std::vector<DrawList::SortedGroup> groupsBefore =
        std::exchange(sortedGroups, {list.SortedGroups().begin(), list.SortedGroups().end()});
    // Keeps the items of widgets that are still in the same order, even if others were added or removed between them.
    std::unordered_map<const Graphic*, size_t> places;
    for (size_t i = 0; i < before.size(); ++i)
        if (before[i].outlineOf < 0) places.emplace(before[i].graphic, i);
    size_t next = 0;
    sameEntries = 0;
    for (const DrawList::Entry& entry : list.Entries()) {
        Item& item = items.emplace_back();
        const auto old = places.find(entry.graphic);
        // Old items are taken only in ascending order. If A B C becomes A C B, A and C keep
        // theirs, but B lies before C in the old list and starts with a new item.
        if (old != places.end() && old->second >= next &&
            groupsBefore[before[old->second].sortedGroup].HasViewersOf(list.SortedGroupOf(entry))) {
            next = old->second;
            // Counts only an unbroken beginning. If A B C becomes A B X C, the result is 2: C is
            // kept, but its index has changed.
            if (next == sameEntries && next + 1 == items.size()) ++sameEntries;
            // Leaves an empty item behind. Those that still have a graphic after the loop belong
            // to widgets that are gone, or that got a new item, and their old areas are reported.
            item = std::exchange(before[next++], {});
            item.isNew = false;
        }
        item.transform = &entry.graphic->transform;
        item.graphic = entry.graphic;
        item.room = entry.graphic->room;
        item.sortedGroup = entry.sortedGroup;
    }
    for (const Item& gone : before)
        if (gone.graphic && gone.outlineOf < 0) changes.push_back({gone.box, groupsBefore[gone.sortedGroup]});

    const auto clipScopes = list.ClipScopes();
    outlines.assign(clipScopes.size(), -1);
    for (size_t i = 0; i < clipScopes.size(); ++i) {
        const Mask* mask = clipScopes[i].mask;
        // A scope gets an outline only if it is itself the cutter, not if it merely lies within
        // one.
        if (!mask || clipScopes[i].cutter != int(i)) continue;
        outlines[i] = int(items.size());
        Item& item = items.emplace_back();
        item.transform = &mask->transform;
        item.graphic = mask->shape ? mask->object.Get<Graphic>() : nullptr;
        if (item.graphic) item.room = item.graphic->room;
        item.outlineOf = int(i);
    }
    // Items may have shifted, so their ranges in the buffer must be assigned again.
    needsRoom = true;
}

void PlacedWidgets::Update(Item& item) {
    if (item.graphic) {
        Graphic& graphic = *item.graphic;
        const Shape& shape = graphic.UpToDateShape();
        FetchPictures(item);
        const int count = int(shape.vertices.size());
        // The first shape gets exactly its size, and later growth goes up to a power of two: 4
        // corners, then 6, give room for 4, then 8. The graphic keeps the number, so it outlasts
        // the item.
        if (count > graphic.room) graphic.room = graphic.room ? int(std::bit_ceil(unsigned(count))) : count;
        needsRoom |= item.room < graphic.room;
        item.room = std::max(item.room, graphic.room);

        const size_t look = LookOf(shape, graphic.material.get());
        haveOtherLooks |=
            look != item.look || item.isMaskable != graphic.isMaskable || item.isOutsideMasks != graphic.isOutsideMasks;
        item.look = look;
        item.isMaskable = graphic.isMaskable;
        item.isOutsideMasks = graphic.isOutsideMasks;
        // The number is replaced in any case, so the next comparison refers to the shape seen
        // here. If it was the same, texture coordinates and colours in the buffer still hold.
        const bool hasOnlyMoved = std::exchange(item.shapeNumber, graphic.shapeNumber) == graphic.shapeNumber;
        if (!needsRoom) hasOnlyMoved ? Move(item, shape) : Write(item, shape);
    } else if (!needsRoom) {
        WritePlain(item);
    }
    item.placed = item.transform->Changes();
}

void PlacedWidgets::MakeRoom() {
    int next = 0;
    for (Item& item : items) {
        // Ranges lie one behind the other: rooms of 4, 8 and 4 start at 0, 4 and 12, and the
        // buffer gets 16 corners. As it is emptied then, unchanged items must be written, too.
        item.first = next;
        next += item.room;
    }
    buffers.corners.assign(next, {});
    needsRoom = false;
    haveOtherLooks = true;
    for (Item& item : items)
        if (item.graphic)
            Write(item, item.graphic->shape);
        else
            WritePlain(item);
}

void PlacedWidgets::WritePlain(Item& item) {
    Shape plain;
    plain.AddRect(item.transform->Rect(), {}, {}, nullptr);
    Write(item, plain);
}

void PlacedWidgets::Write(Item& item, const Shape& shape) {
    DrawBuffers::Corner* const first = buffers.corners.data() + item.first;
    DrawBuffers::Corner* to = first;
    for (const Vertex& vertex : shape.vertices) {
        to->uv = vertex.uv;
        to->color = vertex.color;
        to->edge = vertex.edge;
        to->widths = {vertex.thickness, vertex.edgeWidth};
        ++to;
    }
    // Unused corners draw nothing.
    for (DrawBuffers::Corner* end = first + item.room; to != end; ++to) to->position = Vec3(0);

    const Rect place = item.transform->Rect();
    // With a material, corners of pictures carry their place within the rectangle instead of the
    // widths. At 110, in a rectangle that starts at 10 and is 200 wide, x becomes .5.
    if (item.graphic && item.graphic->material)
        for (const Shape::Run& run : shape.runs)
            for (int i = run.firstVertex; run.kind == Shape::Kind::Picture && i < run.firstVertex + run.vertexCount;
                 ++i)
                first[i].widths = (Vec2(shape.vertices[i].position) - place.min) / place.size;
    Move(item, shape);
}

void PlacedWidgets::Move(Item& item, const Shape& shape) {
    buffers.MarkCornersChanged();
    const Mat4& world = item.transform->Drawn();
    // An invisible widget shrinks to the origin of its transform, where its quads have no area.
    // Outlines are exempt, since a mask cuts even if its own image is invisible.
    const bool isHidden = item.graphic && item.outlineOf < 0 && item.graphic->Alpha() <= 0;
    const float shown = isHidden ? 0 : 1;
    DrawBuffers::Corner* to = buffers.corners.data() + item.first;
    item.box = {};
    for (const Vertex& vertex : shape.vertices) {
        const Vec3 at = vertex.position;
        to->position = (Vec3(world[0]) * at.x + Vec3(world[1]) * at.y + Vec3(world[2]) * at.z) * shown + Vec3(world[3]);
        // The box is rebuilt from the corners as written, so for a hidden widget it is just a
        // point.
        item.box.Add((to++)->position);
    }
}

}  // namespace engine

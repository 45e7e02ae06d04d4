#include "engine/ui/placed_widgets.h"

#include "engine/platform/window.h"
#include "engine/render/picture_detail.h"
#include "engine/scene/object.h"

#include <algorithm>
#include <bit>

namespace engine {

namespace {
size_t LookOf(const Shape& shape, const Material* material) {
    size_t look = std::hash<const void*>()(material);
    for (const Shape::Run& run : shape.runs) {
        const size_t part =
            std::hash<const void*>()(run.texture.get()) ^ size_t(run.firstVertex) << 1 ^ size_t(run.kind);
        look = look * 1099511628211u + part;
    }
    return look;
}

/// Sees to it that whatever a camera sees of it has its pixels.
void FetchPicturesOf(const Graphic& graphic, const Shape& shape) {
    const auto isWhole = [](const Shape::Run& run) { return !run.texture || run.texture->IsWhole(); };
    if (std::ranges::all_of(shape.runs, isWhole)) return;
    const Vec2 screen(Window::Instance().Width(), Window::Instance().Height());
    for (const Camera* camera : Camera::ByDepth())
        FetchWhatIsSeen(shape, camera->ViewProjection() * graphic.transform.Drawn(), screen);
}
}  // namespace

int PlacedWidgets::Refresh() {
    areAllNew = listChanges != DrawList::Instance().Changes();
    if (areAllNew) TakeList();
    changes.clear();
    for (size_t i = 0; i < items.size(); ++i) {
        Item& item = items[i];
        if (!item.transform) continue;
        const Graphic* graphic = item.graphic;
        const bool isSame =
            item.placed == item.transform->Changes() &&
            (!graphic || (!graphic->isChanged && graphic->shapeNumber == item.shapeNumber &&
                          graphic->isMaskable == item.isMaskable && graphic->isOutsideMasks == item.isOutsideMasks));
        if (isSame) continue;
        changes.push_back({item.box, i});
        Update(item);
    }
    if (needsRoom) MakeRoom();
    const size_t changed = changes.size();
    for (size_t i = 0; i < changed; ++i) changes.push_back({items[changes[i].item].box, changes[i].item});
    return int(changed);
}

bool PlacedWidgets::HaveOutlines() const {
    return std::ranges::any_of(outlines, [](int item) { return item >= 0; });
}

void PlacedWidgets::FetchPictures() const {
    for (const Item& item : items)
        if (item.graphic) FetchPicturesOf(*item.graphic, item.graphic->shape);
}

void PlacedWidgets::TakeList() {
    const DrawList& list = DrawList::Instance();
    listChanges = list.Changes();
    items.clear();
    const auto add = [&](const Transform* transform, Graphic* graphic) -> Item& {
        Item& item = items.emplace_back();
        item.transform = transform;
        item.graphic = graphic;
        if (graphic) item.room = graphic->room;
        return item;
    };
    for (const DrawList::Entry& entry : list.Entries())
        if (entry.graphic)
            add(&entry.graphic->transform, entry.graphic);
        else
            add(nullptr, nullptr).room = 0;

    const auto enclosures = list.Enclosures();
    outlines.assign(enclosures.size(), -1);
    for (size_t i = 0; i < enclosures.size(); ++i) {
        const Mask* mask = enclosures[i].mask;
        if (!mask || enclosures[i].cutter != int(i)) continue;
        outlines[i] = int(items.size());
        add(&mask->transform, mask->shape ? mask->object.Get<Graphic>() : nullptr).isOutline = true;
    }
    needsRoom = true;
}

void PlacedWidgets::Update(Item& item) {
    if (item.graphic) {
        Graphic& graphic = *item.graphic;
        const Shape& shape = graphic.UpToDateShape();
        FetchPicturesOf(graphic, shape);
        const int count = int(shape.vertices.size());
        if (count > graphic.room) graphic.room = graphic.room ? int(std::bit_ceil(unsigned(count))) : count;
        needsRoom |= item.room < graphic.room;
        item.room = std::max(item.room, graphic.room);

        const size_t look = LookOf(shape, graphic.material.get());
        haveOtherLooks |=
            look != item.look || item.isMaskable != graphic.isMaskable || item.isOutsideMasks != graphic.isOutsideMasks;
        item.look = look;
        item.isMaskable = graphic.isMaskable;
        item.isOutsideMasks = graphic.isOutsideMasks;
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
        item.first = next;
        next += item.room;
    }
    buffers.corners.assign(next, {});
    needsRoom = false;
    haveOtherLooks = true;
    for (Item& item : items)
        if (item.graphic)
            Write(item, item.graphic->shape);
        else if (item.transform)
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
    // The rest of its room draws nothing.
    for (DrawBuffers::Corner* end = first + item.room; to != end; ++to) to->position = Vec3(0);

    const Rect place = item.transform->Rect();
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
    const bool isHidden = item.graphic && !item.isOutline && item.graphic->Alpha() <= 0;
    const float shown = isHidden ? 0 : 1;
    DrawBuffers::Corner* to = buffers.corners.data() + item.first;
    item.box = {};
    for (const Vertex& vertex : shape.vertices) {
        const Vec3 at = vertex.position;
        to->position = (Vec3(world[0]) * at.x + Vec3(world[1]) * at.y + Vec3(world[2]) * at.z) * shown + Vec3(world[3]);
        item.box.Add((to++)->position);
    }
}

}  // namespace engine

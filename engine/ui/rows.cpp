/*
 * Lays out the active children of an object in a row, a column or a grid. Measuring and placing
 * run through the same helpers, which return the children in order with the size each one gets in
 * the offered room. No sizes are kept between calls: PlaceContent() measures again with the actual
 * size, then hands each child its size with TakeSize() and its position with PutAt().
 */
#include "engine/ui/rows.h"

#include "engine/ui/text.h"

#include <algorithm>

namespace engine {

namespace {
struct Part {
    Object* object;
    Vec2 size{0};
};

std::vector<Part> ShownChildren(const Object& object) {
    std::vector<Part> parts;
    for (Object* child : object.Children())
        if (child->IsActive()) parts.push_back({child});
    return parts;
}

// Counts an empty list as one part, so that it yields no gaps instead of minus one.
float GapsBetween(const std::vector<Part>& parts, float gap) { return gap * float(std::max<int>(parts.size(), 1) - 1); }

/// Whether the object is a text that shrinks if there is too little room.
bool Shrinks(const Object& object) {
    const Text* text = dynamic_cast<const Text*>(object.GetArranger());
    return text && text->FollowsWidth() && text->Style().fits;
}

std::vector<Part> MeasureRow(const Object& row, float gap, Vec2 room) {
    std::vector<Part> parts = ShownChildren(row);
    float left = room.x - GapsBetween(parts, gap);
    std::vector<Part*> shrinking;
    const auto measure = [&](Part& part, float share) {
        part.size = ContentSizer::SizeOf(*part.object, {share, room.y});
        left -= part.size.x;
    };
    for (Part& part : parts)
        if (Shrinks(*part.object))
            shrinking.push_back(&part);
        else
            measure(part, left);
    // What one text leaves unused goes to those after it. With a room of 300, a gap of 10, a child
    // of 100 and two such texts, 180 are left: the first is offered 90, and if it takes 50, the
    // second is offered 130.
    for (size_t i = 0; i < shrinking.size(); ++i) measure(*shrinking[i], left / float(shrinking.size() - i));
    return parts;
}

std::vector<Part> MeasureEach(const Object& object, Vec2 room) {
    std::vector<Part> parts = ShownChildren(object);
    for (Part& part : parts) part.size = ContentSizer::SizeOf(*part.object, room);
    return parts;
}

float Sum(const std::vector<Part>& parts, int axis) {
    float sum = 0;
    for (const Part& part : parts) sum += part.size[axis];
    return sum;
}

float Largest(const std::vector<Part>& parts, int axis) {
    float largest = 0;
    for (const Part& part : parts) largest = std::max(largest, part.size[axis]);
    return largest;
}

void TakeSize(const Part& part) {
    // Children with another kind of arranger, or none, keep their size.
    if (auto* sizer = dynamic_cast<ContentSizer*>(part.object->GetArranger())) sizer->Take(part.size);
}

/// Places the lower or left edge at that distance from the parent's, whatever the anchors are.
void PutAt(const Part& part, int axis, float start, float parentSize) {
    Transform& transform = part.object->transform;
    const float pivot = transform.Pivot()[axis];
    // Stretched anchors count as the point between them that the pivot selects. With a parent of
    // 200, a part of 50, pivot and anchors of .5 and a start of 30, the place is 30 + 25 - 100 =
    // -45.
    const float anchor = transform.AnchorMin()[axis] * (1 - pivot) + transform.AnchorMax()[axis] * pivot;
    Vec2 place = transform.AnchoredPosition();
    place[axis] = start + part.size[axis] * pivot - anchor * parentSize;
    transform.SetAnchoredPosition(place);
}
}  // namespace

// ---- Row

Vec2 Row::Measure(Sides known, Vec2 room) const {
    const std::vector<Part> parts = MeasureRow(object, gap, known.Or(room));
    return {Sum(parts, 0) + GapsBetween(parts, gap), Largest(parts, 1)};
}

void Row::CopyFrom(const Component& source, const CopyMap&) { CopyFollowing(static_cast<const Row&>(source)); }

void Row::PlaceContent() {
    const Vec2 size = transform.Size();
    const std::vector<Part> parts = MeasureRow(object, gap, size);
    // Negative if the children are too wide: 120 in a width of 100 start at -10 with an align of
    // .5, and stick out equally on both sides.
    float x = (size.x - Sum(parts, 0) - GapsBetween(parts, gap)) * align;
    for (const Part& part : parts) {
        TakeSize(part);
        PutAt(part, 0, x, size.x);
        x += part.size.x + gap;
    }
}

// ---- Column

Vec2 Column::Measure(Sides known, Vec2 room) const {
    // Each child is offered the whole room, not just what the ones above it leave.
    const std::vector<Part> parts = MeasureEach(object, known.Or(room));
    return {Largest(parts, 0), Sum(parts, 1) + GapsBetween(parts, gap)};
}

void Column::CopyFrom(const Component& source, const CopyMap&) { CopyFollowing(static_cast<const Column&>(source)); }

void Column::PlaceContent() {
    const Vec2 size = transform.Size();
    const std::vector<Part> parts = MeasureEach(object, size);
    // With a height of 100, content of 60 and an align of .25, 30 of the free 40 lie above the
    // first child and 10 below the last.
    float top = size.y - (size.y - Sum(parts, 1) - GapsBetween(parts, gap)) * (1 - align);
    for (const Part& part : parts) {
        TakeSize(part);
        PutAt(part, 1, top - part.size.y, size.y);
        top -= part.size.y + gap;
    }
}

// ---- Grid

Vec2 Grid::Cell(Vec2 room) const {
    const std::vector<Part> parts = MeasureEach(object, room);
    return {Largest(parts, 0), Largest(parts, 1)};
}

Vec2 Grid::ContentSize(Vec2 cell) const {
    const uint32_t count = uint32_t(std::max<size_t>(ShownChildren(object).size(), 1));
    // The division rounds up: 7 children in 3 columns need 3 rows. Each cell brings a gap, so the
    // surplus one is taken off at the end.
    return Vec2(columns, (count + columns - 1) / columns) * (cell + gap) - gap;
}

Vec2 Grid::Measure(Sides known, Vec2 room) const { return ContentSize(Cell(known.Or(room))); }

void Grid::CopyFrom(const Component& source, const CopyMap&) { CopyFollowing(static_cast<const Grid&>(source)); }

void Grid::PlaceContent() {
    const Vec2 size = transform.Size(), cell = Cell(size), free = size - ContentSize(cell);
    const float left = free.x * align.x, top = size.y - free.y * (1 - align.y);
    int index = 0;
    for (const Part& part : MeasureEach(object, size)) {
        TakeSize(part);
        const Vec2 place(index % columns, index / columns);
        const Vec2 corner(left + place.x * (cell.x + gap.x), top - place.y * (cell.y + gap.y) - cell.y);
        const Transform& own = part.object->transform;
        // The middle of the anchors divides the spare space: a part of 30 in a cell of 50 moves by
        // 0, 10 or 20 for anchors of 0, .5 or 1.
        const Vec2 inCell = (own.AnchorMin() + own.AnchorMax()) * .5f * (cell - part.size);
        PutAt(part, 0, corner.x + inCell.x, size.x);
        PutAt(part, 1, corner.y + inCell.y, size.y);
        ++index;
    }
}

}  // namespace engine

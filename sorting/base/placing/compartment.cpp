/*
 * Keeps things in a grid of cells and finds places for them. The state is held twice: `things` has
 * the records and `filled` has the id in each cell, so Put, Take and Clear must change both
 * together. CanStand holds the rules for a valid place, and the searches for one thing, for
 * tidying and for counting room all go through it. Put doesn't ask it, so a place should come from
 * one of these searches or be tested first. Pointers from Find and At lead into `things` and must
 * not be kept across a change.
 */
#include "sorting/base/placing/compartment.h"

#include <algorithm>
#include <cassert>
#include <ranges>

namespace sorting {

Compartment::Compartment(GridType type, Cell cells, int hang)
    : type(type), cells(cells), hang(hang), filled(size_t(cells.x * cells.y * cells.z), -1) {}

// ---- content

bool Compartment::IsFull() const { return std::ranges::find(filled, -1) == filled.end(); }

// Must be asked before Index, which doesn't check ranges: with 4 x 2 x 3 cells, {0, 0, 3} would
// give 3, the index of {0, 1, 0}.
bool Compartment::HasCell(Cell cell) const {
    return cell.x >= 0 && cell.y >= 0 && cell.z >= 0 && cell.x < cells.x && cell.y < cells.y && cell.z < cells.z;
}

const Stored* Compartment::At(Cell cell) const { return HasCell(cell) ? Find(filled[Index(cell)]) : nullptr; }

const Stored* Compartment::Find(int id) const {
    const auto found = std::ranges::find(things, id, &Stored::id);
    return found == things.end() ? nullptr : &*found;
}

// The result isn't cut off at the walls, so callers test each cell with HasCell or use At.
std::vector<Cell> Compartment::Footprint(Cell at, const ThingSize& size) const {
    const ThingSize taken = SizeIn(type, size);
    std::vector<Cell> footprint;
    footprint.reserve(taken.Cells());
    for (int x = 0; x < taken.wide; ++x)
        for (int y = 0; y < taken.high; ++y)
            for (int z = 0; z < taken.deep; ++z) footprint.push_back(at + Cell{x, y, z});
    return footprint;
}

// ---- putting things in

bool Compartment::CanStand(Cell at, const ThingSize& size) const {
    if (Hangs(type) && size.hang > hang) return false;
    const auto [wide, high, deep, length] = SizeIn(type, size);
    for (int x = 0; x < wide; ++x)
        for (int z = 0; z < deep; ++z) {
            for (int y = 0; y < high; ++y) {
                const Cell cell = at + Cell{x, y, z};
                if (!HasCell(cell) || filled[Index(cell)] >= 0) return false;
            }
            // Below the lowest layer there is no cell, so the floor carries everything. Higher up,
            // each cell under the thing must be filled: a thing 2 wide can't stand with one half
            // over a gap.
            const Cell below = at + Cell{x, -1, z};
            if (HasCell(below) && filled[Index(below)] < 0) return false;
        }
    return true;
}

namespace {
std::vector<int> Range(int first, int last, bool isRising) {
    std::vector<int> range;
    for (int i = first; i <= last; ++i) range.push_back(i);
    if (!isRising) std::ranges::reverse(range);
    return range;
}
}  // namespace

// Here x and z are offsets inside the thing: they say which of its cells covers the column. A
// greater x offset puts the thing further left, a greater z offset further to the front.
std::optional<Cell> Compartment::PlaceNear(Cell column, const ThingSize& size, Cell start) const {
    const auto [wide, high, deep, length] = SizeIn(type, size);

    // Tries the places in such an order that things close up towards the start of the swipe, without gaps.
    const bool fromLeft = start.x < column.x;
    const bool fromRight = start.x > column.x;
    const bool fromFront = start.z < column.z;
    const bool fromBack = start.z > column.z;
    const bool isColumnwise = (fromLeft && fromFront) || (fromRight && fromBack);
    // Falling offsets try the left or front places first, rising ones the right or back places.
    // With `noSwipe` and the column {2, 0, 1}, x falls and z rises, so places to the left and back
    // come first within a ring.
    const bool isXRising = fromRight && (fromFront || fromBack);
    const bool isZRising = !fromFront || !(fromLeft || fromRight);

    std::vector<std::pair<int, int>> tried;
    // Each ring widens the offsets around the middle of the thing. For a width of 4, ring 0 gives
    // 1 and 2, and ring 1 gives 0 to 3.
    for (int ring = 0; ring <= (std::max(wide, deep) - 1) / 2; ++ring) {
        const std::vector<int> xs = Range((wide - 1) / 2 - ring, wide / 2 + ring, isXRising);
        const std::vector<int> zs = Range((deep - 1) / 2 - ring, deep / 2 + ring, isZRising);
        for (const int outer : isColumnwise ? xs : zs)
            for (const int inner : isColumnwise ? zs : xs) {
                const int x = isColumnwise ? outer : inner, z = isColumnwise ? inner : outer;
                // In a thing that is wider than deep, or the reverse, the rings run past the
                // shorter side.
                if (x < 0 || z < 0 || x >= wide || z >= deep) continue;
                // A ring contains the offsets of the smaller rings too, and these have already
                // failed.
                if (std::ranges::find(tried, std::pair(x, z)) != tried.end()) continue;
                tried.emplace_back(x, z);
                const Cell at{column.x - x, column.y, column.z - z};
                if (CanStand(at, size)) return at;
            }
    }
    return std::nullopt;
}

std::optional<Cell> Compartment::PlaceFor(Cell aim, const ThingSize& size, Cell swipeStart) const {
    // The lowest place decides, even if it is too high, since later layers are higher still. With
    // `aim.y` 0 and a height of 2, a place in layer 0 or 1 is accepted, but one in layer 2 gives
    // nullopt.
    for (int layer = 0; layer < cells.y; ++layer)
        if (const auto place = PlaceNear({aim.x, layer, aim.z}, size, swipeStart))
            return layer < size.high + aim.y ? place : std::nullopt;
    return std::nullopt;
}

std::optional<Cell> Compartment::FirstPlace(const ThingSize& size) const {
    for (int y = 0; y < cells.y; ++y)
        for (int z = cells.z - 1; z >= 0; --z)
            for (int x = 0; x < cells.x; ++x)
                if (CanStand({x, y, z}, size)) return Cell{x, y, z};
    return std::nullopt;
}

void Compartment::Put(const Stored& thing) {
    // Negative ids are ruled out because -1 marks a free cell, and repeated ones because Find
    // returns only the first match.
    assert(thing.id >= 0 && !Find(thing.id));
    Fill(thing, thing.id);
    things.push_back(thing);
}

void Compartment::Fill(const Stored& thing, int id) {
    for (const Cell cell : Footprint(thing.at, thing.size))
        if (HasCell(cell)) filled[Index(cell)] = id;
}

// ---- taking things out

std::optional<int> Compartment::TopOfPile(int id) const {
    const Stored* thing = Find(id);
    if (!thing || Hangs(type)) return thing ? std::optional(id) : std::nullopt;
    const Stored* above = nullptr;
    for (const Cell cell : Footprint(thing->at, thing->size)) {
        // For all but the top layer of a tall thing, the cell above belongs to the thing itself
        // and is skipped.
        const Stored* other = At(cell + Cell{0, 1, 0});
        if (!other || other == thing) continue;
        if (other->kind != thing->kind) return std::nullopt;
        // If several things lie on this one, the pile is followed through the leftmost, and among
        // those the front one. The others must still be of the same kind.
        if (!above) above = other;
    }
    return above ? TopOfPile(above->id) : std::optional(id);
}

void Compartment::Take(int id) {
    const auto found = std::ranges::find(things, id, &Stored::id);
    if (found == things.end()) return;
    // The cells are freed first, because the thing's position and size are gone after the erase.
    Fill(*found, -1);
    things.erase(found);
}

void Compartment::Clear() {
    things.clear();
    std::ranges::fill(filled, -1);
}

// ---- rows and tidying

bool Compartment::IsRowNeighbour(const Stored& thing, Cell direction) const {
    // Moves the footprint by the thing's own size, so that it covers the cells right next to it. A
    // lying thing 2 wide at x 3 looks at x 1 and 2 on its left.
    const Cell next{direction.x * thing.size.wide, 0, direction.z * thing.size.deep};
    for (const Cell cell : Footprint(thing.at + next, thing.size)) {
        if (!HasCell(cell)) return true;  // a wall closes the row too
        const Stored* other = At(cell);
        if (!other) return false;
        // A neighbour with another x must match in both y and z. One with the same x stands in
        // front or behind, so its z differs and its y has to match.
        const bool isBeside = other->at.x != thing.at.x;
        const bool sameY = other->at.y == thing.at.y, sameZ = other->at.z == thing.at.z;
        if (isBeside ? !(sameY && sameZ) : !(sameY || sameZ)) return false;
    }
    return true;
}

bool Compartment::CompletesRow(int id) const {
    const Stored* thing = Find(id);
    if (!thing) return false;
    const auto stands = [&](Cell direction) { return IsRowNeighbour(*thing, direction); };
    if (stands({-1, 0, 0}) && stands({1, 0, 0})) return true;
    return !Hangs(type) && stands({0, 0, -1}) && stands({0, 0, 1});
}

std::vector<Stored> Compartment::Tidy() {
    // The number of cells counts most, then height, width and depth break ties. A thing 1 wide and
    // 2 high weighs 2026 and goes before one 2 wide and 1 high with 2021.
    const auto weight = [](const Stored& thing) {
        const ThingSize& size = thing.size;
        return size.Cells() * 1000 + size.high * 10 + size.wide * 5 + size.deep;
    };
    std::vector<Stored> old = std::move(things), left;
    // Empties the grid as well, since FirstPlace would otherwise still see the old cells as
    // filled.
    Clear();
    std::ranges::stable_sort(old, std::greater(), weight);
    for (Stored& thing : old) {
        const auto place = FirstPlace(thing.size);
        if (place) thing.at = *place;
        // Each thing is put in before the next search, so that later ones can stand on it. Those
        // left over keep their old `at`.
        place ? Put(thing) : left.push_back(thing);
    }
    return left;
}

namespace {

/// Counts how many more things of this size fit. One pass from the floor up is enough, since a thing only supports what
/// is above it.
int CountRoom(Compartment compartment, const ThingSize& size) {
    // The compartment was passed by value, so the trial things below fill only a copy.
    int count = 0;
    for (int y = 0; y < compartment.cells.y; ++y)
        for (int z = compartment.cells.z - 1; z >= 0; --z)
            for (int x = 0; x < compartment.cells.x; ++x)
                if (compartment.CanStand({x, y, z}, size)) compartment.Put({1'000'000 + count++, 0, size, {x, y, z}});
    return count;
}

}  // namespace

bool TidyingHelps(const Compartment& compartment, const std::vector<ThingSize>& waiting) {
    // Tidies a copy and leaves the given compartment as it is. With an empty `waiting` the answer
    // is false.
    Compartment tidied = compartment;
    if (!tidied.Tidy().empty()) return false;
    return std::ranges::any_of(
        waiting, [&](const ThingSize& size) { return CountRoom(tidied, size) > CountRoom(compartment, size); });
}

}  // namespace sorting

#pragma once
#include "engine/core/enum_names.h"
#include "sorting/sorting.h"

#include <algorithm>

namespace sorting {

/// Kinds of compartments: drawer, rail with hooks, rack that slides out, open shelf.
enum class GridType { Drawer, Tops, Bottoms, Open, None };
constexpr NameTable<GridType, 5> NamesOf(GridType) {
    using enum GridType;
    return {{{Drawer, "Drawer"}, {Tops, "Tops"}, {Bottoms, "Bottoms"}, {Open, "Open"}, {None, "None"}}};
}

/// Where a thing can go: it lies, hangs on a hook, hangs in a rack, or can both lie and hang on a hook.
enum class ItemType { Simple, Tops, Bottoms, Simple_Top, Gold, None };
constexpr NameTable<ItemType, 6> NamesOf(ItemType) {
    using enum ItemType;
    return {{{Simple, "Simple"},
             {Tops, "Tops"},
             {Bottoms, "Bottoms"},
             {Simple_Top, "Simple_Top"},
             {Gold, "Gold"},
             {None, "None"}}};
}

/// Whether things hang in such a compartment. In all others they lie.
constexpr bool Hangs(GridType type) { return type == GridType::Tops || type == GridType::Bottoms; }

constexpr bool Takes(GridType grid, ItemType item) {
    switch (item) {
        case ItemType::Simple: return !Hangs(grid);
        case ItemType::Tops: return grid == GridType::Tops;
        case ItemType::Bottoms: return grid == GridType::Bottoms;
        case ItemType::Simple_Top: return grid != GridType::Bottoms;
        default: return false;
    }
}

/// A place in a compartment: x from the left, y from the floor, z from the front.
struct Cell {
    int x = 0, y = 0, z = 0;
    bool operator==(const Cell&) const = default;
    Cell operator+(const Cell& other) const { return {x + other.x, y + other.y, z + other.z}; }
};

/// The size of a thing, in cells.
struct ThingSize {
    int wide = 1, high = 1, deep = 1;
    int hang = 1;  ///< its length when it hangs

    int Cells() const { return wide * high * deep; }
};

/// Returns the size that a thing takes up in such a compartment. On a hook it always fills one cell.
constexpr ThingSize SizeIn(GridType grid, const ThingSize& size) {
    return grid == GridType::Tops ? ThingSize{1, 1, 1, size.hang} : size;
}

}  // namespace sorting

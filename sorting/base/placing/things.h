#pragma once
#include "engine/core/enum_names.h"
#include "sorting/sorting.h"

#include <algorithm>

namespace sorting {

/// Types of compartments: a drawer, a rail with hooks (Tops), a rack that slides out (Bottoms) and an open shelf.
enum class GridType { Drawer, Tops, Bottoms, Open, None };
constexpr NameTable<GridType, 5> NamesOf(GridType) {
    using enum GridType;
    return {{{Drawer, "Drawer"}, {Tops, "Tops"}, {Bottoms, "Bottoms"}, {Open, "Open"}, {None, "None"}}};
}

/// How a thing is stored: it lies (Simple), hangs on a hook (Tops), hangs in a rack (Bottoms), or either lies or hangs
/// on a hook (Simple_Top).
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

/// Whether things hang in this type of compartment. In all others they lie.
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

/// The position of a cell in a compartment, counted from 0: x from the left, y from the floor, z from the front.
struct Cell {
    int x = 0, y = 0, z = 0;
    bool operator==(const Cell&) const = default;
    Cell operator+(const Cell& other) const { return {x + other.x, y + other.y, z + other.z}; }
};

/// The size of a thing, in cells.
struct ThingSize {
    int wide = 1, high = 1, deep = 1;
    int hang = 1;  ///< length when it hangs, in cells

    int Cells() const { return wide * high * deep; }
};

/// Returns the space that a thing fills in this type of compartment: one cell on a hook, otherwise its full size.
constexpr ThingSize SizeIn(GridType grid, const ThingSize& size) {
    return grid == GridType::Tops ? ThingSize{1, 1, 1, size.hang} : size;
}

}  // namespace sorting

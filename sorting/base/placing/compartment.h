#pragma once
#include "sorting/base/placing/things.h"

#include <optional>
#include <vector>

namespace sorting {

/// A thing stored in a compartment. `at` is its left, lowest, front cell.
struct Stored {
    int id = 0;    ///< unique for each thing
    int kind = 0;  ///< id in ThingConfig; the same for all things of one kind
    ThingSize size;
    Cell at;
};

/// The cells of a compartment, with the rules for putting things in and taking them out. Things can't be rotated. They
/// need the floor or other things below them, but on a hook each fills only one cell.
class Compartment {
public:
    Compartment() = default;
    Compartment(GridType type, Cell cells, int hang = 1);

    GridType type = GridType::None;
    Cell cells;    ///< number of cells in each direction
    int hang = 1;  ///< greatest length of hanging things, in cells

    // ---- content

    const std::vector<Stored>& Things() const { return things; }
    bool IsEmpty() const { return things.empty(); }
    bool IsFull() const;
    bool HasCell(Cell cell) const;
    /// Returns the thing that fills a cell, or nullptr if the cell is free or doesn't exist.
    const Stored* At(Cell cell) const;
    const Stored* Find(int id) const;
    /// Returns the cells that a thing of this size fills if its left, lowest, front cell is `at`.
    std::vector<Cell> Footprint(Cell at, const ThingSize& size) const;

    // ---- putting things in

    /// Whether a thing of this size fits at `at`: its cells are free, it has support below, and if it hangs, it isn't
    /// too long.
    bool CanStand(Cell at, const ThingSize& size) const;
    /// Returns the lowest place where a thing covers the column of `aim`, preferably with its middle and otherwise
    /// towards the start of the swipe. Returns nullopt if there is none, or if it is the thing's own height or more
    /// above `aim.y`.
    std::optional<Cell> PlaceFor(Cell aim, const ThingSize& size, Cell swipeStart = noSwipe) const;
    static constexpr Cell noSwipe{0, 0, 6};
    void Put(const Stored& thing);
    /// Returns the first place where a thing fits, searching from the floor up, from back to front and from left to
    /// right, or nullopt if there is none.
    std::optional<Cell> FirstPlace(const ThingSize& size) const;

    // ---- taking things out

    /// Returns the id of the topmost thing in the pile on this thing, or its own id if nothing lies on it. Returns
    /// nullopt if a thing of another kind lies on it.
    std::optional<int> TopOfPile(int id) const;
    void Take(int id);
    void Clear();

    // ---- rows and tidying

    /// Whether a thing completes a row: it has walls or aligned things directly on its left and right or, unless it
    /// hangs, in front and behind.
    bool CompletesRow(int id) const;
    /// Repacks all things to save space, the largest first. Removes and returns those that no longer fit.
    std::vector<Stored> Tidy();

private:
    std::optional<Cell> PlaceNear(Cell column, const ThingSize& size, Cell swipeStart) const;
    bool IsRowNeighbour(const Stored& thing, Cell direction) const;
    int Index(Cell cell) const { return (cell.x * cells.y + cell.y) * cells.z + cell.z; }
    void Fill(const Stored& thing, int id);

    std::vector<Stored> things;
    std::vector<int> filled;  ///< id of the thing in each cell; -1: free
};

/// Whether Tidy() would make room for more things of at least one of these sizes without removing any.
bool TidyingHelps(const Compartment& compartment, const std::vector<ThingSize>& waiting);

}  // namespace sorting

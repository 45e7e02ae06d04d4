#pragma once
#include "sorting/base/placing/things.h"

#include <optional>
#include <vector>

namespace sorting {

/// A thing in a compartment. Its place is that of its first cell: left, lowest, front.
struct Stored {
    int id = 0;    ///< unique for each thing
    int kind = 0;  ///< the same for all things of one kind
    ThingSize size;
    Cell at;
};

/// The content of a compartment, and the rules for putting things in and taking them out. Things can't be turned. They
/// fill all their cells and stand on the floor or on other things, but on a hook each fills only one cell.
class Compartment {
public:
    Compartment() = default;
    Compartment(GridType type, Cell cells, int hang = 1);

    GridType type = GridType::None;
    Cell cells;    ///< number of cells in each direction
    int hang = 1;  ///< greatest length of a thing that can hang there, in cells

    // ---- content

    const std::vector<Stored>& Things() const { return things; }
    bool IsEmpty() const { return things.empty(); }
    bool IsFull() const;
    bool HasCell(Cell cell) const;
    /// Returns the thing that fills a cell, or nullptr if the cell is free or doesn't exist.
    const Stored* At(Cell cell) const;
    const Stored* Find(int id) const;
    /// All cells that a thing of this size would fill.
    std::vector<Cell> Footprint(Cell at, const ThingSize& size) const;

    // ---- putting things in

    /// Whether a thing fits there: its cells are free, it has support below, and if it hangs, it isn't too long.
    bool CanStand(Cell at, const ThingSize& size) const;
    /// Returns where a thing lands when it is dropped on a column: as low as possible, and covering the column,
    /// preferably with its middle and otherwise towards the start of the swipe. Returns nullopt if there is no such
    /// place, or if it is the thing's own height or more above the layer aimed at.
    std::optional<Cell> PlaceFor(Cell aim, const ThingSize& size, Cell swipeStart = noSwipe) const;
    static constexpr Cell noSwipe{0, 0, 6};
    void Put(const Stored& thing);
    /// Returns the first place where a thing fits, from the floor up, from back to front and from left to right.
    std::optional<Cell> FirstPlace(const ThingSize& size) const;

    // ---- taking things out

    /// Returns the thing that is taken when the player touches this one: the top of its pile. Returns nullopt if a
    /// thing of another kind lies on it.
    std::optional<int> TopOfPile(int id) const;
    void Take(int id);
    void Clear();

    // ---- rows and tidying

    /// Whether a thing completes a row: aligned things or walls adjoin it on the left and right or, unless it hangs, in
    /// front and behind.
    bool CompletesRow(int id) const;
    /// Repacks all things, the largest first, from back to front. Returns those that no longer fit.
    std::vector<Stored> Tidy();

private:
    std::optional<Cell> PlaceNear(Cell column, const ThingSize& size, Cell swipeStart) const;
    bool IsRowNeighbour(const Stored& thing, Cell direction) const;
    int Index(Cell cell) const { return (cell.x * cells.y + cell.y) * cells.z + cell.z; }
    void Fill(const Stored& thing, int id);

    std::vector<Stored> things;
    std::vector<int> filled;  ///< ids by cell; -1: free
};

/// Whether tidying would make room for more things of the waiting sizes without pushing any out.
bool TidyingHelps(const Compartment& compartment, const std::vector<ThingSize>& waiting);

}  // namespace sorting

#pragma once
#include "sorting/base/placing/things.h"

#include <optional>
#include <vector>

namespace sorting {

/// A thing in a compartment. Its place is that of its first cell: left, lowest, front.
struct Stored {
    int id = 0;    ///< of this very thing
    int kind = 0;  ///< alike things have the same
    ThingSize size;
    Cell at;
};

/// What lies in a compartment, and the rules by which things come in and go out. Things keep their direction, fill
/// their cells, and stand on the floor or on others; one that hangs on a hook fills that cell alone.
class Compartment {
public:
    Compartment() = default;
    Compartment(GridType type, Cell cells, int hang = 1);

    GridType type = GridType::None;
    Cell cells;    ///< how many there are each way
    int hang = 1;  ///< the longest thing that can hang there

    // ---- what lies there

    const std::vector<Stored>& Things() const { return things; }
    bool IsEmpty() const { return things.empty(); }
    bool IsFull() const;
    bool HasCell(Cell cell) const;
    /// The thing that fills a cell; none when it is free or there is no such cell.
    const Stored* At(Cell cell) const;
    const Stored* Find(int id) const;
    /// All cells that a thing of this size would fill.
    std::vector<Cell> Footprint(Cell at, const ThingSize& size) const;

    // ---- coming in

    /// Free cells, something firm below, and for what hangs enough length.
    bool CanStand(Cell at, const ThingSize& size) const;
    /// Where a thing comes to lie that is dropped on a column: as low as it can, covering that column, at first with
    /// its middle and otherwise towards the place where the swipe began. It doesn't climb above the layer that was
    /// aimed at by more than its own height.
    std::optional<Cell> PlaceFor(Cell aim, const ThingSize& size, Cell swipeStart = noSwipe) const;
    static constexpr Cell noSwipe{0, 0, 6};
    void Put(const Stored& thing);
    /// The first one from the floor up, from the back to the front, from left to right; none when there is no room.
    std::optional<Cell> FirstPlace(const ThingSize& size) const;

    // ---- going out

    /// What can be taken when somebody reaches for a thing: the uppermost of its pile, if all above it are alike.
    std::optional<int> TopOfPile(int id) const;
    void Take(int id);
    void Clear();

    // ---- tidiness

    /// From wall to wall, or from front to back, stands a row of equal ones.
    bool ClosesRow(int id) const;
    /// Packs everything anew, the largest first, from the back to the front. Returns what finds no place any more.
    std::vector<Stored> Tidy();

private:
    std::optional<Cell> PlaceNear(Cell column, const ThingSize& size, Cell swipeStart) const;
    bool IsRowNeighbour(const Stored& thing, Cell direction) const;
    int Index(Cell cell) const { return (cell.x * cells.y + cell.y) * cells.z + cell.z; }
    void Fill(const Stored& thing, int id);

    std::vector<Stored> things;
    std::vector<int> filled;  ///< ids by cell; -1: free
};

/// Whether more of what still waits would find room if the compartment were tidied. Nothing may fall out of it.
bool TidyingHelps(const Compartment& compartment, const std::vector<ThingSize>& waiting);

}  // namespace sorting

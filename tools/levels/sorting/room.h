#pragma once
#include "tools/levels/sorting/closet.h"

namespace levels::shed {

/// A compartment that is being filled under the game's own rules.
class Room {
public:
    Room(std::string uid, const Kind& kind) : uid(std::move(uid)), kind(&kind), content(kind.Empty()) {}

    std::string uid;
    const Kind* kind;
    Compartment content;  ///< here Stored::kind is the Thing::id

    /// Returns false if the thing can't stand there.
    bool Put(const Thing& thing, Cell at);
    /// Drops a thing onto a column, as a finger does. Returns its place, or nullopt if the game refuses it.
    std::optional<Cell> Drop(const Thing& thing, int x, int z, Cell swipeStart = Compartment::noSwipe);
    /// Whether a finger reaches the column, with nothing higher in front of it.
    bool IsSeen(int x, int z) const;
    /// Whether this is the lowest free cell of its column.
    bool IsFloor(Cell cell) const { return content.CanStand(cell, {}); }

private:
    Cell Top(int x, int z) const;

    int nextId = 0;
};

/// Returns all compartments that aren't locked, in the order of the closet, with the sleepers in their places.
std::vector<Room> OpenRooms(const Closet& closet);

}  // namespace levels::shed

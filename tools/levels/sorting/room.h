#pragma once
#include "tools/levels/sorting/closet.h"

namespace levels::shed {

/// A compartment that is being filled. What a thing may do there, the game's own rules say.
class Room {
public:
    Room(std::string uid, const Kind& kind) : uid(std::move(uid)), kind(&kind), content(kind.Empty()) {}

    std::string uid;
    const Kind* kind;
    Compartment content;  ///< things are alike there when they have the same Thing::id

    /// False when it can't stand there.
    bool Put(const Thing& thing, Cell at);
    /// Drops it onto a column, as a finger does; none when it is refused.
    std::optional<Cell> Drop(const Thing& thing, int x, int z, Cell swipeStart = Compartment::noSwipe);
    /// Whether a finger reaches that column, or something higher stands before it.
    bool IsSeen(int x, int z) const;
    /// Whether this is the lowest free cell of its column.
    bool IsFloor(Cell cell) const { return content.CanStand(cell, {}); }

private:
    Cell Top(int x, int z) const;

    int nextId = 0;
};

/// All compartments that are open, in the order of the closet. Those who sleep there lie in their places.
std::vector<Room> OpenRooms(const Closet& closet);

}  // namespace levels::shed

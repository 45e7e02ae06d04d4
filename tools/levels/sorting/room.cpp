/*
 * Fills compartments under the placing rules of the game. Put needs the exact cell, while Drop
 * lets the game find the place from a column, and both number the things upwards from 0 within
 * their room. OpenRooms builds the rooms from which players and tap searches start.
 */
#include "tools/levels/sorting/room.h"

#include "sorting/base/placing/finger.h"
#include "sorting/base/placing/opening.h"

#include <algorithm>

namespace levels::shed {

bool Room::Put(const Thing& thing, Cell at) {
    if (!Takes(kind->type, thing.type) || !content.CanStand(at, thing.size)) return false;
    content.Put({nextId++, thing.id, thing.size, at});
    return true;
}

/// Returns the lowest free cell of a column, or the one above the compartment if the column is full.
Cell Room::Top(int x, int z) const {
    Cell top{x, 0, z};
    while (content.At(top)) ++top.y;
    return top;
}

std::optional<Cell> Room::Drop(const Thing& thing, int x, int z, Cell swipeStart) {
    if (!Takes(kind->type, thing.type)) return std::nullopt;
    const auto place = content.PlaceFor(Top(x, z), thing.size, swipeStart);
    if (place) content.Put({nextId++, thing.id, thing.size, *place});
    return place;
}

// Sends a ray down and backwards, from 50 cells away, to a point on top of the column's contents,
// in the middle of its width and near its back edge. If something higher stands in front, the ray
// touches that column first, and the result is false.
bool Room::IsSeen(int x, int z) const {
    if (kind->type != GridType::Open) return true;  // all others are seen from above
    constexpr float nearBack = .9f, far = 50;
    const float tilt = glm::radians(OpeningOf(kind->type).tilt);
    const Vec3 way(0, -std::sin(tilt), std::cos(tilt));
    const Vec3 point(float(x) + .5f, float(Top(x, z).y), float(z) + nearBack);
    const auto touched = Touch(content, {point - way * far, way});
    return touched && touched->column == Cell{x, 0, z};
}

// Sleepers go in first and in a fixed order, so they get the same ids in each call. FindTaps
// relies on this to tell them from the things that a player added.
std::vector<Room> OpenRooms(const Closet& closet) {
    std::vector<Room> rooms;
    for (const auto& [uid, kind] : closet.Compartments()) {
        if (uid == closet.spare) continue;
        Room& room = rooms.emplace_back(uid, *kind);
        for (const auto& [thing, compartment, at] : closet.placed)
            if (thing->isSleeper && compartment == uid) room.Put(*thing, at);
    }
    return rooms;
}

}  // namespace levels::shed

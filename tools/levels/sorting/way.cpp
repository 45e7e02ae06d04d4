/*
 * Converts between filled closets and the taps that fill them. Solve lets simulated players fill a
 * closet until FindTaps can express a result as taps, and Follow replays taps under the same
 * rules. FindTaps handles each compartment by itself, starting with only the sleepers inside, and
 * accepts a finger position only if a trial drop lands exactly where the thing should lie.
 */
#include "tools/levels/sorting/way.h"

#include <fmt/format.h>

#include <algorithm>

namespace levels::shed {

std::string Follow(const Closet& closet, const std::vector<Tap>& taps) {
    std::vector<Room> rooms = OpenRooms(closet);
    Rest rest = closet.baskets;
    for (size_t i = 0; i < taps.size(); ++i) {
        const auto& [thing, compartment, x, z] = taps[i];
        const std::string tap = fmt::format("tap {}, {} into {} at {},{}", i + 1, thing->key, compartment, x, z);
        const auto room = std::ranges::find(rooms, compartment, &Room::uid);
        const auto basket = std::ranges::find(rest, thing, &Closet::Basket::thing);
        // The order of the checks matters: the room must exist before it is asked anything, and
        // Drop comes last because it changes the room. The basket loses a thing only after a
        // successful drop.
        if (room == rooms.end()) return tap + ": there is no such open compartment";
        if (!room->IsSeen(x, z)) return tap + ": the place is hidden";
        if (basket == rest.end() || basket->count == 0) return tap + ": the basket is empty";
        if (!room->Drop(*thing, x, z)) return tap + ": the thing doesn't fit there";
        --basket->count;
    }
    return IsEmpty(rest) ? "" : "some things are left in their baskets";
}

namespace {

/// Returns the cells that a finger may point to in order to put a thing in its place, the likeliest first.
std::vector<Cell> Fingers(const Stored& thing, const Room& room) {
    std::vector<Cell> fingers = room.content.Footprint(thing.at, thing.size);
    // Keeps the lowest layer of the thing, so that a tall thing doesn't offer the same column
    // several times.
    std::erase_if(fingers, [&](Cell cell) { return cell.y != thing.at.y; });
    const ThingSize size = SizeIn(room.kind->type, thing.size);
    // For a thing 3 wide and 2 deep this is the cell 1 to the side and 0 to the back of its
    // corner.
    const Cell middle = thing.at + Cell{size.wide / 2, 0, (size.deep - 1) / 2};
    // The middle comes first, because false sorts before true, then the cells from the back to the
    // front.
    std::ranges::stable_sort(fingers, {}, [&](Cell cell) { return std::pair(cell != middle, -cell.z); });
    return fingers;
}

// Changes the room and the taps only on success. Each finger is tried on a copy, since the game
// may accept the drop but choose another place than the wanted one.
bool DropThere(Room& room, const Stored& thing, const Thing& kind, std::vector<Tap>& taps) {
    if (!room.content.CanStand(thing.at, thing.size)) return false;
    for (const Cell finger : Fingers(thing, room)) {
        if (!room.IsSeen(finger.x, finger.z)) continue;
        Room tried = room;
        if (tried.Drop(kind, finger.x, finger.z) != thing.at) continue;
        room = std::move(tried);
        taps.push_back({&kind, room.uid, finger.x, finger.z});
        return true;
    }
    return false;
}

/// Adds the taps for one compartment, from the back to the front and from the floor up.
bool FindTaps(Room room, std::vector<Stored> things, std::vector<Tap>& taps) {
    // Sorts by the back edge, the farthest first: a thing at z 1 that is 2 deep gets -3 and
    // precedes one at z 0 with the same depth, which gets -2. Things in front would otherwise hide
    // the columns behind them.
    std::ranges::stable_sort(things, {}, [&](const Stored& thing) {
        return std::tuple(-thing.at.z - SizeIn(room.kind->type, thing.size).deep, thing.at.y, thing.at.x);
    });
    // The search restarts at the first remaining thing after each success, as the new thing may
    // support one that was skipped. Each round removes one thing or gives up, so the loop ends;
    // earlier choices are not taken back.
    while (!things.empty()) {
        const auto next = std::ranges::find_if(
            things, [&](const Stored& thing) { return DropThere(room, thing, FindThing(thing.kind), taps); });
        if (next == things.end()) return false;
        things.erase(next);
    }
    return true;
}

}  // namespace

std::optional<std::vector<Tap>> FindTaps(const Closet& closet, const std::vector<Room>& filled) {
    std::vector<Tap> taps;
    // The filled rooms must stem from OpenRooms for the same closet, so that each uid is found and
    // the sleepers have equal ids on both sides.
    for (const Room& start : OpenRooms(closet)) {
        const auto room = std::ranges::find(filled, start.uid, &Room::uid);
        std::vector<Stored> things = room->content.Things();
        std::erase_if(things, [&](const Stored& thing) { return start.content.Find(thing.id); });
        if (!FindTaps(start, std::move(things), taps)) return std::nullopt;
    }
    return taps;
}

// All attempts share one generator, so each player continues the random sequence instead of
// repeating the previous game. A full closet that fingers can't reproduce counts as a failed
// attempt too.
std::optional<std::vector<Tap>> Solve(const Closet& closet) {
    constexpr int people = 10'000;
    engine::Random random(closet.level);
    for (int i = 0; i < people; ++i) {
        std::vector<Room> rooms = OpenRooms(closet);
        if (!IsEmpty(Play(closet, rooms, Skill::Careful, random))) continue;
        if (auto taps = FindTaps(closet, rooms)) return taps;
    }
    return std::nullopt;
}

}  // namespace levels::shed

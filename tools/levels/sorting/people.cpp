/*
 * Simulates people who put the contents of the baskets into the rooms, to measure how hard a
 * closet is and what help would do. Play copies the baskets and picks a manner: Messy and Careless
 * go room by room through FillRooms, Average and Careful go basket by basket through EmptyBaskets.
 * Whatever is placed lowers the count of its basket and stays in the rooms passed in, so each game
 * needs fresh rooms. A game is won when all counts are 0. The players draw from one Random, so
 * even an extra draw changes all later games.
 */
#include "tools/levels/sorting/people.h"

#include <algorithm>
#include <numeric>

namespace levels::shed {

using engine::Random;

namespace {

// A share of 0 never happens, but still draws a number.
bool Happens(double share, Random& random) { return random.Float(0, 1) < share; }

// The numbers from 0 up to number - 1: for 4 these are 0 1 2 3, or 3 2 1 0 if falling.
std::vector<int> Order(int number, bool isFalling) {
    std::vector<int> numbers(number);
    std::iota(numbers.begin(), numbers.end(), 0);
    if (isFalling) std::ranges::reverse(numbers);
    return numbers;
}

/// Puts things in as a finger does that swipes over the lowest free columns, row by row.
void Swipe(Room& room, Closet::Basket& basket, Random& random) {
    const Cell cells = room.kind->cells;
    const std::vector<int> rows = Order(cells.z, Happens(.5, random)), columns = Order(cells.x, Happens(.5, random));
    for (int y = 0; y < cells.y; ++y)
        for (const int z : rows) {
            // Each row is a new swipe. The first thing that lands sets the start, which Drop then
            // gets for the rest of the row.
            Cell start = Compartment::noSwipe;
            for (const int x : columns) {
                if (basket.count == 0) return;
                if (!room.IsFloor({x, y, z}) || !room.Drop(*basket.thing, x, z, start)) continue;
                --basket.count;
                if (start == Compartment::noSwipe) start = {x, y, z};
            }
        }
}

/// Places things flush, from the back to the front, and fills gaps in the end.
void Build(Room& room, Closet::Basket& basket) {
    const Cell cells = room.kind->cells;
    const int deep = SizeIn(room.kind->type, basket.thing->size).deep;
    // The first pass uses only floor cells and lines things up with the back; the second tries
    // every cell as it is. At z 5, a thing 2 deep is put at 4 first and at 5 in the second pass.
    for (const bool isFlush : {true, false})
        for (int y = 0; y < cells.y; ++y)
            for (int z = cells.z - 1; z >= 0; --z)
                for (int x = 0; x < cells.x; ++x) {
                    if (basket.count == 0) return;
                    if (isFlush && !room.IsFloor({x, y, z})) continue;
                    if (room.Put(*basket.thing, {x, y, isFlush ? z - deep + 1 : z})) --basket.count;
                }
}

/// Drops things anywhere, then swipes in what still fits.
void Scatter(Room& room, Closet::Basket& basket, Random& random) {
    constexpr int drops = 60;
    const Cell cells = room.kind->cells;
    // Drops that miss count too, so a full room can't keep this going.
    for (int i = 0; i < drops && basket.count > 0; ++i)
        basket.count -= room.Drop(*basket.thing, random.Int(0, cells.x - 1), random.Int(0, cells.z - 1)).has_value();
    Swipe(room, basket, random);
}

/// Fills one compartment after the other, each until it is full.
void FillRooms(std::vector<Room*> rooms, Rest& rest, Random& random, void (*fill)(Room&, Closet::Basket&, Random&)) {
    // Only the list of pointers is a copy; the rooms themselves are filled. The baskets are
    // shuffled anew for each room and don't return to their order in the closet. Empty ones pass
    // through without effect.
    std::ranges::shuffle(rooms, random);
    for (Room* room : rooms) {
        std::ranges::shuffle(rest, random);
        for (Closet::Basket& basket : rest) fill(*room, basket, random);
    }
}

/// The smallest comes first.
using Turn = std::pair<double, double>;

template <class Each, class TurnOf>
std::vector<Each*> InTurn(std::vector<Each>& all, const TurnOf& turnOf) {
    std::vector<std::pair<Turn, Each*>> turns;
    // Every turn is worked out once before the sorting, because turnOf may draw random numbers,
    // and a comparison whose answers change would break the sort. The pointers lead into the given
    // list, which must keep its size and order while they are used.
    for (Each& each : all) turns.emplace_back(turnOf(each), &each);
    std::ranges::stable_sort(turns, {}, [](const auto& turn) { return turn.first; });
    std::vector<Each*> inTurn;
    for (const auto& [turn, each] : turns) inTurn.push_back(each);
    return inTurn;
}

/// Empties one basket after the other, each into the compartments that suit it best.
void EmptyBaskets(std::vector<Room>& rooms, Rest& rest, double whims, Random& random) {
    constexpr int few = 150, many = 400;  ///< cells
    const auto basketTurn = [&](const Closet::Basket& basket) -> Turn {
        const Thing& thing = *basket.thing;
        if (Happens(whims, random)) return {random.Float(0, many), 0};
        int homes = 0;
        // Counts all cells of the rooms that could hold the thing, whether or not they are still
        // free.
        for (const Room& room : rooms) homes += room.kind->Holds(thing) ? room.kind->Cells() : 0;
        // Only without whims do things with few homes go first, the fewest before the others: 96
        // cells give the turn 96. Everything else comes close to 400, tall things first, as a
        // height of 5 gives 395, and among equals the one with more cells.
        return {whims == 0 && homes < few ? homes : many - thing.size.high, -thing.size.Cells()};
    };
    for (Closet::Basket* basket : InTurn(rest, basketTurn)) {
        const Thing& thing = *basket->thing;
        const auto roomTurn = [&](const Room& room) -> Turn {
            const double luck = random.Float(0, 1);
            if (Happens(whims, random)) return {random.Float(0, 6), luck};
            const int high = room.kind->cells.y;
            const bool couldLie = thing.type == ItemType::Simple_Top && Hangs(room.kind->type);
            // Prefers rooms that stacks of the thing fill to the top, then low ones. For a thing 3
            // high, a room of 6 gets .6 and comes before a room of 7 with 1 + .7 = 1.7. The 3
            // keeps things that could also lie off the rails, which others need more.
            return {couldLie * 3 + high % SizeIn(room.kind->type, thing.size).high + high * .1, luck};
        };
        for (Room* room : InTurn(rooms, roomTurn)) {
            if (Happens(whims, random))
                Swipe(*room, *basket, random);
            else
                Build(*room, *basket);
        }
    }
}

// Takes copies, so the caller can try the same rest again with other rooms. Large things go first,
// while there is still space for them.
bool PutRest(Rest rest, std::vector<Room> rooms) {
    std::ranges::sort(rest, std::greater(), [](const auto& basket) { return basket.thing->size.Cells(); });
    for (Closet::Basket& basket : rest)
        for (Room& room : rooms) Build(room, basket);
    return IsEmpty(rest);
}

}  // namespace

// Also true if there are no baskets at all.
bool IsEmpty(const Rest& rest) {
    return std::ranges::all_of(rest, [](const auto& basket) { return basket.count == 0; });
}

Rest Play(const Closet& closet, std::vector<Room>& rooms, Skill skill, Random& random) {
    Rest rest = closet.baskets;
    std::vector<Room*> all;
    for (Room& room : rooms) all.push_back(&room);
    switch (skill) {
        case Skill::Messy: FillRooms(all, rest, random, Scatter); break;
        case Skill::Careless: FillRooms(all, rest, random, Swipe); break;
        case Skill::Average: EmptyBaskets(rooms, rest, .25, random); break;
        case Skill::Careful: EmptyBaskets(rooms, rest, 0, random); break;
    }
    return rest;
}

std::array<int, 3> CountWinners(const Closet& closet, int games, uint64_t seed) {
    // Opened once and copied for each game, so that every game starts from the same state.
    const std::vector<Room> start = OpenRooms(closet);
    std::array<int, 3> winners{};
    Random random(seed * 7919 + closet.level);
    for (size_t i = 0; i < winners.size(); ++i) {
        for (int game = 0; game < games; ++game) {
            std::vector<Room> rooms = start;
            // Relies on Careless, Average and Careful having consecutive values in this order,
            // which is also the order of the results.
            winners[i] += IsEmpty(Play(closet, rooms, Skill(int(Skill::Careless) + int(i)), random));
        }
        // Turns wins into whole percent, rounded down: 5 of 6 games are 83. Needs at least one
        // game.
        winners[i] = winners[i] * 100 / games;
    }
    return winners;
}

// Plays one messy game and, if something is left over, tests whether tidying the rooms or an extra
// box would make space for it. The result is empty if nothing is left.
Help FindHelp(const Closet& closet, Random& random) {
    std::vector<Room> rooms = OpenRooms(closet);
    const Rest rest = Play(closet, rooms, Skill::Messy, random);
    if (IsEmpty(rest)) return {};
    // Must be copied before the tidying below, which changes the rooms; the box is tried with the
    // mess as it is.
    std::vector<Room> withBox = rooms;
    withBox.emplace_back("box", StorageBox());

    Rest afterTidying = rest;
    for (Room& room : rooms)
        for (const Stored& left : room.content.Tidy())
            for (Closet::Basket& basket : afterTidying) basket.count += basket.thing->id == left.kind;
    return {true, PutRest(afterTidying, rooms), PutRest(rest, withBox)};
}

}  // namespace levels::shed

/*
 * Generates closets for a level and ranks them. Draw goes backwards: it lays out a closet, packs
 * its rooms as full as it can, takes some things out again, and makes the baskets from what is
 * left, so there is at least one arrangement that holds everything. Draws that don't suit the plan
 * return nullopt and only cost a try. Make collects the good ones, rates them by simulated games,
 * and keeps those for which FindTaps finds a solution.
 */
#include "tools/levels/sorting/maker.h"

#include "tools/levels/sorting/layout.h"
#include "tools/levels/sorting/way.h"

#include <algorithm>
#include <cmath>

namespace levels::shed {

using engine::Random;

namespace {

constexpr size_t mostBaskets = 9;  ///< the row of baskets may scroll, but not too far

// The rooms hold the packed arrangement of this closet, which FindTaps gets along with it, so the
// two must stay together.
struct Packed {
    Closet closet;
    std::vector<Room> rooms;
    double waste = 0;  ///< share of the cells that nothing fits into
    double cost = 0;
};

// ---- a compartment

struct Stock {
    const Thing* thing;
    // Starts at what the basket can hold, so that no thing is packed more often than that.
    int left;
    bool isSlim;  ///< comes later than the others, for the gaps
};

/// Fills a compartment from the back left corner. Returns the number of cells that nothing fits into.
int Pack(Room& room, std::vector<Stock> stock, double calm, Random& random) {
    // The stock is a copy, so attempts that are thrown away don't use anything up.
    const Cell cells = room.kind->cells;
    int waste = 0;
    const Thing* last = nullptr;
    // Finishes each layer before the next one, from back to front and from left to right, since
    // upper things need something below them.
    for (int y = 0; y < cells.y; ++y)
        for (int z = cells.z - 1; z >= 0; --z)
            for (int x = 0; x < cells.x; ++x) {
                if (!room.IsFloor({x, y, z})) continue;
                std::vector<std::pair<std::pair<double, double>, Stock*>> turns;
                for (Stock& each : stock) {
                    // Lower numbers come first. With the chance calm, a thing gets 0 if it repeats
                    // the last one and 1 if not; otherwise it gets .5. So a calm of .9 makes long
                    // runs of the same thing, and .6 mixes more.
                    const double isOther = random.Float(0, 1) < calm ? each.thing != last : .5;
                    // Settles ties of the first number. Outside hanging compartments slim things
                    // get .8 to 1.8 and others 0 to 1, so slim ones mostly wait until nothing else
                    // fits.
                    turns.push_back(
                        {{isOther, random.Float(0, 1) + (each.isSlim && !Hangs(room.kind->type)) * .8}, &each});
                }
                std::ranges::sort(turns);
                // The search itself puts the thing in: Put is tried in turn, and the first success
                // ends it.
                const auto put = std::ranges::find_if(turns, [&](const auto& turn) {
                    const Stock& each = *turn.second;
                    // Places are given by their front, while z is the cell at the back. A thing 3
                    // deep at z 5 is put at 3 and fills 3 to 5.
                    const int deep = SizeIn(room.kind->type, each.thing->size).deep;
                    return each.left > 0 && room.Put(*each.thing, {x, y, z - deep + 1});
                });
                if (put == turns.end()) {
                    // Counts this cell and those above it: in a compartment 6 high, a gap at y 2
                    // costs 4.
                    waste += cells.y - y;
                    continue;
                }
                --put->second->left;
                last = put->second->thing;
            }
    return waste;
}

/// Frees some space by taking out things that nothing lies on.
void Loosen(Room& room, double share, Random& random) {
    std::vector<int> things;
    // Sleepers are not in this list, so they are never taken out.
    for (const Stored& each : room.content.Things())
        if (!FindThing(each.kind).isSleeper) things.push_back(each.id);
    const int count = int(things.size());
    // 20 things with a share of .25 lose about 3 to 7. The last part adds up to one more, so that
    // small compartments, where the product stays below 1, lose something now and then. A share of
    // 0 takes nothing.
    const int drop = int(count * share * random.Float(.6f, 1.4f) + (share > 0 ? random.Float(0, 1) : 0));
    // At least one thing stays; with no things the limit is -1 and nothing happens.
    for (int i = 0; i < std::min(drop, count - 1); ++i) {
        std::vector<int> loose;
        // Has to be found anew each time, because taking a thing out can free the one below it.
        for (const int id : things)
            if (room.content.TopOfPile(id) == id) loose.push_back(id);
        const int taken = random.Float(0, 1) < .7f ? loose.back() : loose[size_t(random.Int(0, int(loose.size()) - 1))];
        room.content.Take(taken);
        std::erase(things, taken);
    }
}

// ---- a closet

/// Returns how many kinds of things share a compartment.
int CountKinds(const LevelPlan& plan, Random& random) {
    // Each entry is equally likely, so repeated numbers are weights: "steady" gives 2 in two of
    // three cases.
    const std::vector<int> counts = plan.grade == "light"    ? std::vector{1, 1, 2}
                                    : plan.grade == "steady" ? std::vector{1, 2, 2}
                                    : plan.IsTreasure()      ? std::vector{2, 3, 4}
                                                             : std::vector{2, 3, 3, 4};
    return counts[size_t(random.Int(0, int(counts.size()) - 1))];
}

/// Packs a compartment with the fullest of several attempts. Returns false if none of the remaining things fits.
bool PackRoom(const LevelPlan& plan, Room& room, std::vector<Stock>& stock, int& waste, Random& random) {
    std::vector<Stock> fits;
    for (const Stock& each : stock)
        if (each.left > 0 && room.kind->Holds(*each.thing)) fits.push_back(each);
    if (fits.empty()) return false;
    constexpr int tries = 6;
    std::optional<Room> best;
    int leastWaste = 0;
    for (int i = 0; i < tries; ++i) {
        std::vector<Stock> some = fits;
        std::ranges::shuffle(some, random);
        // After the shuffle, cutting the list short is a random choice of kinds.
        some.resize(std::min(some.size(), size_t(CountKinds(plan, random))));
        // Each attempt packs a copy, so that it starts from the room as it was, with whatever was
        // placed there before.
        Room tried = room;
        const int wasted = Pack(tried, some, plan.IsEasy() ? .9 : .6, random);
        // The first attempt is always kept, so best is never empty after the loop. On a tie the
        // earlier one stays.
        if (best && wasted >= leastWaste) continue;
        best = std::move(tried);
        leastWaste = wasted;
    }
    room = *best;
    waste += leastWaste;
    // The attempts counted on copies; only the arrangement that is kept is taken off the shared
    // stock.
    for (const Stored& thing : room.content.Things())
        for (Stock& each : stock) each.left -= each.thing->id == thing.kind;
    return true;
}

// Returns false if the compartments don't allow what the plan asks for. Must run before OpenRooms,
// which works from the finished closet.
bool AddSpecials(const LevelPlan& plan, Closet& closet, Random& random) {
    const auto compartments = closet.Compartments();
    std::vector<Closet::Compartment> fitting;
    if (plan.hasLockedDrawer) {
        constexpr int widest = 6;
        for (const auto& each : compartments)
            if (each.kind->type == GridType::Drawer && each.kind->cells.x <= widest) fitting.push_back(each);
        // A locked drawer needs at least four compartments, and one of the drawers must be no
        // wider than 6.
        if (fitting.empty() || compartments.size() < 4) return false;
        closet.spare = fitting.back().uid;
    }
    if (plan.hasSleeper) {
        for (const auto& each : compartments)
            if (each.kind->type == GridType::Open) fitting.push_back(each);
        if (fitting.empty()) return false;
        const auto sleeper = std::ranges::find(Things(), true, &Thing::isSleeper);
        const auto& [uid, kind] = fitting[size_t(random.Int(0, int(fitting.size()) - 1))];
        // Puts the sleeper at the left or right end: one that is 4 wide goes to x 0 or 8 in a
        // compartment 12 wide.
        closet.placed.push_back({&*sleeper, uid, {random.Int(0, 1) * (kind->cells.x - sleeper->size.wide), 0, 0}});
    }
    return true;
}

/// Whether the baskets are as planned: enough of every new or requested thing, no single things, not too many small
/// ones.
bool IsGood(const LevelPlan& plan, const Closet& closet, const Choice& choice, const ThingList& wanted) {
    constexpr int some = 4, firstStrict = 12;
    const int things = closet.CountThings();
    if (things < plan.least || things > plan.most || closet.baskets.size() < 2) return false;
    // From level 12 on, at most one of the chosen things may have ended up without a basket: 6
    // chosen things need 5 baskets.
    if (plan.level >= firstStrict && !plan.IsTreasure() && closet.baskets.size() + 1 < choice.things.size())
        return false;
    int small = 0;
    for (const auto& [thing, count] : closet.baskets) {
        if (count < 2) return false;
        if (thing->size.Cells() <= 2 && thing->type == ItemType::Simple && !thing->isGold) small += count;
    }
    const auto countOf = [&](const Thing* thing) {
        const auto basket = std::ranges::find(closet.baskets, thing, &Closet::Basket::thing);
        return basket == closet.baskets.end() ? 0 : basket->count;
    };
    // Four are enough, or a full basket if it holds fewer: a thing with a most of 3 needs 3.
    const auto isThere = [&](const Thing* thing) { return countOf(thing) >= std::min(some, thing->most); };
    for (const Thing& thing : Things())
        if (thing.from == plan.level && !thing.isGold && !thing.isSleeper && !isThere(&thing)) return false;
    // Small things may make up 45 percent, which is 18 of 40.
    return small <= things * .45 && std::ranges::all_of(wanted, isThere);
}

/// Packs a closet at random. Returns nullopt if it isn't what the level should be.
std::optional<Packed> Draw(const LevelPlan& plan, const ThingList& wanted, Random& random) {
    Packed packed{.closet = LayOut(plan, random)};
    Closet& closet = packed.closet;
    if (closet.rows.empty() || !AddSpecials(plan, closet, random)) return std::nullopt;
    packed.rooms = OpenRooms(closet);
    const Choice choice = ChooseThings(plan, packed.rooms, wanted, random);
    if (choice.things.empty() || choice.things.size() > mostBaskets) return std::nullopt;

    std::vector<Stock> stock;
    for (const Thing* thing : choice.things) {
        // Things that IsGood insists on must not wait for the gaps, or too few of them would get
        // in.
        const bool isAwaited = thing == choice.guest || std::ranges::find(wanted, thing) != wanted.end();
        stock.push_back({thing, thing->most, thing->size.wide * thing->size.deep <= 2 && !isAwaited});
    }
    // Compartments for hanging things are filled first, because those have fewer places to go.
    std::vector<Room*> order;
    // Points into packed.rooms, which must not grow or shrink while the order is in use.
    for (Room& room : packed.rooms) order.push_back(&room);
    std::ranges::shuffle(order, random);
    std::ranges::stable_partition(order, [](const Room* room) { return Hangs(room->kind->type); });
    int waste = 0, cells = 0;
    for (Room* room : order) {
        // One compartment that has to stay empty spoils the whole closet.
        if (!PackRoom(plan, *room, stock, waste, random)) return std::nullopt;
        cells += room->kind->Cells();
    }
    packed.waste = double(waste) / cells;

    // Comes before the counting, so that the baskets hold only what is still inside and the freed
    // space is left to the player.
    for (Room& room : packed.rooms) Loosen(room, plan.free / 100., random);
    for (const Thing* thing : choice.things) {
        int count = 0;
        for (const Room& room : packed.rooms)
            count += int(std::ranges::count(room.content.Things(), thing->id, &Stored::kind));
        if (count > 0) closet.baskets.push_back({thing, count});
    }
    if (!IsGood(plan, closet, choice, wanted)) return std::nullopt;
    return packed;
}

/// Returns how far the closet is from the planned difficulty. Careful people should manage even the hard ones most of
/// the time.
double CostOf(const LevelPlan& plan, const Packed& packed, int games, uint64_t seed) {
    // Adds up three penalties. With 20, 45 and 70 winners in a hundred, 50 planned, a leastCareful
    // of 75, a waste of .05 and the factor 60, that is 5 for the average, 3.5 for the careful ones
    // and 3 for the waste, together 11.5.
    const auto [careless, average, careful] = CountWinners(packed.closet, games, seed);
    const int leastCareful = plan.IsEasy() ? 100 : plan.grade == "very hard" ? 55 : plan.grade == "hard" ? 75 : 90;
    return std::abs((careless + average + careful) / 3. - plan.winners) + std::max(0, leastCareful - careful) * .7 +
           packed.waste * (plan.IsEasy() ? 20 : 60);
}

}  // namespace

std::vector<Candidate> Make(const LevelPlan& plan, uint64_t seed, const ThingList& wanted) {
    constexpr int tries = 150'000, fewGames = 6, manyGames = 40;
    constexpr size_t enough = 70, near = 12;
    // Gives each level its own sequence for the same seed: seed 7 and level 20 make 700041.
    Random random(seed * 100'003 + plan.level);
    std::vector<Packed> found;
    for (int i = 0; i < tries && found.size() < enough; ++i) {
        auto packed = Draw(plan, wanted, random);
        if (!packed) continue;
        // Six games are only a rough guess, as a single win is worth 16 percent, but cheap enough
        // for every closet found.
        packed->cost = CostOf(plan, *packed, fewGames, seed);
        found.push_back(std::move(*packed));
    }
    std::ranges::stable_sort(found, {}, &Packed::cost);

    std::vector<Candidate> candidates;
    for (Packed& packed : found) {
        auto taps = FindTaps(packed.closet, packed.rooms);
        if (!taps) continue;
        // The most promising ones are rated again with more games and another seed, so that luck
        // in the first games doesn't carry over. This must happen before the closet is moved away
        // in the next line.
        const double cost = candidates.size() < near ? CostOf(plan, packed, manyGames, seed + 1) : packed.cost;
        candidates.push_back({std::move(packed.closet), std::move(*taps), cost});
    }
    // Sorts only those that were rated again, as their costs don't compare well with the rough
    // ones. The others follow in their earlier order.
    std::ranges::stable_sort(candidates.begin(), candidates.begin() + std::ptrdiff_t(std::min(near, candidates.size())),
                             {}, &Candidate::cost);
    return candidates;
}

// With equally many baskets, finding each thing in the other closet means that both have the same
// things. Baskets of 12, 8 and 20 against 10, 10 and 20 differ by 4; a quarter of 40 is 10, so
// they are twins.
bool AreTwins(const Closet& one, const Closet& other) {
    if (one.baskets.size() != other.baskets.size()) return false;
    int difference = 0;
    for (const auto& [thing, count] : one.baskets) {
        const auto same = std::ranges::find(other.baskets, thing, &Closet::Basket::thing);
        if (same == other.baskets.end()) return false;
        difference += std::abs(count - same->count);
    }
    return difference <= one.CountThings() * .25;
}

}  // namespace levels::shed

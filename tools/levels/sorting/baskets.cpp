/*
 * Chooses the things for a closet whose compartments are already known. The constructor of Chooser
 * does all the work: it gathers the known things, then takes the path for treasure levels or the
 * one for other levels, and Result hands over the choice. Later steps look at what earlier ones
 * chose to avoid repeats and to work out the space left, so their order matters. The shuffles
 * share the caller's random generator, so an additional draw changes the choices after it.
 */
#include "tools/levels/sorting/baskets.h"

#include <algorithm>
#include <cmath>

namespace levels::shed {

using engine::Random;

namespace {

bool Lies(const Thing& thing) { return thing.type == ItemType::Simple || thing.type == ItemType::Simple_Top; }

bool Contains(const ThingList& things, const Thing* thing) { return std::ranges::find(things, thing) != things.end(); }

class Chooser {
public:
    Chooser(const LevelPlan& plan, const std::vector<Room>& rooms, const ThingList& wanted, Random& random)
        : plan(plan), rooms(rooms), random(random) {
        // Later things, sleepers and, outside treasure levels, gold things never get into known,
        // so the steps that search it needn't test for them. Wanted things don't pass this filter.
        for (const Thing& thing : Things())
            if (thing.from <= plan.level && !thing.isSleeper && (!thing.isGold || plan.IsTreasure()))
                known.push_back(&thing);
        plan.IsTreasure() ? ChooseGold(wanted) : ChooseNew(wanted);
    }

    Choice Result() const { return choice; }

private:
    void ChooseGold(const ThingList& wanted) {
        constexpr int large = 4;
        for (const Thing* thing : known)
            if (thing->isGold) choice.things.push_back(thing);
        for (const Thing* thing : wanted) Add(thing);
        Fill([](const Thing& thing) { return thing.type == ItemType::Simple && thing.size.Cells() >= large; });
    }

    void ChooseNew(const ThingList& wanted) {
        for (const Thing* thing : known) {
            if (thing->from < plan.level - 1) continue;
            // A thing of this very level without a place empties the choice and ends the search,
            // which tells the caller that these rooms won't do. One from the level before is just
            // passed over.
            if (HasPlace(*thing))
                choice.things.push_back(thing);
            else if (thing->from == plan.level)
                return choice.things.clear();
        }
        for (const Thing* thing : wanted) Add(thing);
        ChooseHanging(GridType::Tops, ItemType::Tops);
        ChooseHanging(GridType::Bottoms, ItemType::Bottoms);
        ChooseGuest();
        Fill(Lies);
    }

    /// Adds as many kinds as it takes to fill the compartments of this type.
    void ChooseHanging(GridType grid, ItemType type) {
        constexpr int allOfThem = 30;  ///< below this level no thing is left out, because there are too few
        int places = 0;
        for (const Room& room : rooms)
            if (room.kind->type == grid) places += room.kind->Cells();
        ThingList things;
        for (const Thing* thing : known)
            if (thing->type == type && (plan.level < allOfThem || !IsLeftOut(*thing)) && HasPlace(*thing))
                things.push_back(thing);
        std::ranges::shuffle(things, random);
        // False sorts before true, so things already chosen come first and use up places before
        // others are added. Among the other bottoms, those whose turn it is lead: id 5 at level 23
        // gives 28, a multiple of 4. The sort is stable, so the shuffle still decides between
        // equals.
        std::ranges::stable_sort(things, {}, [&](const Thing* thing) {
            const bool isChosen = Contains(choice.things, thing);
            return std::pair(!isChosen, type == ItemType::Bottoms && (thing->id + plan.level) % 4 != 0);
        });
        // With 12 places, a thing of 2 cells that may appear 3 times takes 6, so two such kinds
        // are enough.
        for (size_t i = 0; i < things.size() && places > 0; ++i) {
            places -= things[i]->most * SizeIn(grid, things[i]->size).Cells();
            Add(things[i]);
        }
    }

    /// Adds one known thing in rotation, so that rare ones appear too.
    void ChooseGuest() {
        constexpr int first = 12;
        ThingList guests;
        for (const Thing* thing : known)
            if (Lies(*thing) && thing->from < plan.level - 1 && HasPlace(*thing)) guests.push_back(thing);
        if (plan.level < first || guests.empty()) return;
        // At level 23 with 7 guests this is 117 % 7 = 5. With 5 guests the first term alone would
        // always give 0; the second moves on every ten levels.
        choice.guest = guests[size_t(plan.level * 5 + plan.level / 10) % guests.size()];
        Add(choice.guest);
    }

    /// Fills the rest with things that all differ in size, because the puzzle is about sizes.
    template <class Condition>
    void Fill(const Condition& suits) {
        ThingList others;
        for (const Thing* thing : known)
            if (suits(*thing) && !Contains(choice.things, thing) && !IsLeftOut(*thing) && HasPlace(*thing))
                others.push_back(thing);
        std::ranges::shuffle(others, random);
        if (!plan.IsEasy()) LargeOnesFirst(others);
        double left = CellsLeft();
        for (const Thing* thing : others) {
            const auto isAlike = [&](const Thing* other) {
                const ThingSize &a = thing->size, &b = other->size;
                return a.wide == b.wide && a.high == b.high && a.deep == b.deep;
            };
            // The things this loop has just added are compared too, so no two of them are alike
            // either.
            if (left <= 0 || std::ranges::any_of(choice.things, isAlike)) continue;
            choice.things.push_back(thing);
            left -= thing->size.Cells() * thing->most;
        }
    }

    /// Shuffles things, but puts mostly large ones first. Otherwise there would be too many to put away.
    void LargeOnesFirst(ThingList& things) {
        std::vector<std::pair<double, const Thing*>> turns;
        // A random number up to 1 is raised to a power that shrinks as the thing takes more cells.
        // From .5 this makes .5 for 1 cell but about .87 for 10, so large things tend to lead
        // while small ones keep a chance.
        for (const Thing* thing : things)
            turns.emplace_back(std::pow(random.Float(0, 1), std::pow(thing->size.Cells() * thing->most, -.7)), thing);
        std::ranges::sort(turns, std::greater());
        std::ranges::transform(turns, things.begin(), [](const auto& turn) { return turn.second; });
    }

    /// Returns the number of cells for which nothing is chosen yet. Slightly more is chosen than fits.
    double CellsLeft() const {
        constexpr double more = 1.1;
        constexpr int keptForGold = 30;
        // Two rooms of 40 cells count as 88. A chosen thing of 4 cells that may appear 3 times
        // leaves 76, or 46 in a treasure level. At zero or below, Fill adds nothing.
        double cells = 0;
        for (const Room& room : rooms)
            if (!Hangs(room.kind->type)) cells += room.kind->Cells() * more;
        for (const Thing* thing : choice.things)
            if (Lies(*thing)) cells -= thing->size.Cells() * thing->most;
        return cells - (plan.IsTreasure() ? keptForGold : 0);
    }

    void Add(const Thing* thing) {
        if (!Contains(choice.things, thing)) choice.things.push_back(thing);
    }
    bool HasPlace(const Thing& thing) const {
        return std::ranges::any_of(rooms, [&](const Room& room) { return room.kind->Holds(thing); });
    }
    /// Whether a known thing is left out of this level. Things take turns, otherwise the most suitable ones would
    /// always appear.
    bool IsLeftOut(const Thing& thing) const {
        constexpr int first = 12, many = 50;
        if (plan.level < first || plan.level <= thing.from + 1 || (plan.level < many && plan.IsHard())) return false;
        // A generator of its own, seeded by id and level, gives the same answer however often this
        // is asked and takes no draw from the shared one.
        return Random(uint64_t(thing.id) * 1009 + plan.level).Float(0, 1) < .4f;
    }

    const LevelPlan& plan;
    const std::vector<shed::Room>& rooms;
    Random& random;
    ThingList known;
    Choice choice;
};

}  // namespace

Choice ChooseThings(const LevelPlan& plan, const std::vector<Room>& rooms, const ThingList& wanted, Random& random) {
    return Chooser(plan, rooms, wanted, random).Result();
}

}  // namespace levels::shed

/*
 * Collects the problems of all closets as lines of text instead of stopping at the first. Check
 * compares the closets with the game's tables, then goes through them by level, testing baskets,
 * things placed at the start and the stored solution, and looking for twins. Last it compares
 * where each thing first appears with its planned level, which works only after all closets have
 * been seen. The helpers append to the list they are given, and an empty list means that nothing
 * was found.
 */
#include "tools/levels/sorting/check.h"

#include "common/tables/table.h"
#include "sorting/base/tables/closet_plan.h"
#include "sorting/base/tables/layouts.h"
#include "sorting/base/tables/thing_config.h"
#include "tools/levels/sorting/way.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>

namespace levels::shed {

namespace {

using Problems = std::vector<std::string>;

// ---- the tables

/// Return the things that stand in a closet from the start, as the game reads them and as the closet lists them.
std::vector<std::string> PlacedInTable(int level) {
    std::vector<std::string> placed;
    for (const InitItemInfo& info : InitialItems(level)) {
        // An item without a row in the shop table is written with 0 as its number, so the check
        // goes on.
        const ShopItemConfig* look = TableOf<ShopItemConfig>().Find(info.itemId);
        for (const GridItemPosInfo& grid : info.gridItemPosInfo)
            for (const SerializableVector3& at : grid.InitPos)
                placed.push_back(
                    fmt::format("{} {} {} {} {}", look ? look->skinNumber : 0, grid.GridUid, at.x, at.y, at.z));
    }
    return placed;
}
std::vector<std::string> PlacedIn(const Closet& closet) {
    std::vector<std::string> placed;
    // In level 12 a pot in 1042_1 is written with 12_1042_1, while a sleeper there keeps 1042_1.
    // The text has to follow the same pattern as in PlacedInTable, because the two are compared as
    // strings.
    for (const auto& [thing, compartment, at] : closet.placed) {
        const std::string uid =
            thing->isSleeper ? compartment : fmt::format("{}_{}", closet.level, compartment);  // the name used in saves
        placed.push_back(fmt::format("{} {} {} {} {}", thing->id, uid, at.x, at.y, at.z));
    }
    return placed;
}

bool IsInTable(const Closet& closet, const ClosetConfig& row) {
    const ClosetPlan plan = ClosetPlan::Read(row);
    const auto compartments = closet.Compartments();
    // Without a spare compartment closet.spare is empty, which equals no uid, so then none of the
    // grids may be locked.
    const auto isSameGrid = [&](const ClosetPlan::Grid& grid, const Closet::Compartment& compartment) {
        return fmt::format("{}_{}", grid.kind, grid.number) == compartment.uid &&
               grid.isLocked == (compartment.uid == closet.spare);
    };
    const auto isSameBasket = [](const ClosetPlan::Basket& basket, const Closet::Basket& other) {
        return basket.group == other.thing->id && basket.count == other.count;
    };
    // Grids and baskets must agree in number and order. Placed things may come in any order, but
    // each as often as in the other list.
    return std::ranges::equal(plan.grids, compartments, isSameGrid) &&
           std::ranges::equal(plan.baskets, closet.baskets, isSameBasket) &&
           std::ranges::is_permutation(PlacedInTable(closet.level), PlacedIn(closet));
}

void CheckTables(const Closets& closets, Problems& problems) {
    const auto levels = ConfigRead::OrderedTable<LevelConfig>("LevelBConfig");
    const auto rows = ConfigRead::OrderedTable<ClosetConfig>("ClosetBConfig");
    if (levels.Count() != int(closets.size()))
        problems.push_back("the tables have another number of levels: run content/sorting/tables/make");
    for (const auto& [level, closet] : closets) {
        const LevelConfig* played = levels.Find(level);
        // The level leads to its closet through FridgeID. If either row is missing, the level is
        // reported just like one whose closet differs.
        const ClosetConfig* row = played ? rows.Find(played->FridgeID) : nullptr;
        if (!row || !IsInTable(closet, *row))
            problems.push_back(
                fmt::format("level {}: the closet in the tables is different: run content/sorting/tables/make", level));
    }
}

// ---- the rules for closets

void CheckThings(const Closet& closet, Problems& problems) {
    for (const auto& [thing, count] : closet.baskets) {
        if (thing->from > closet.level) problems.push_back(thing->key + " may only be used in later levels");
        if (thing->isGold && closet.grade != "treasure")
            problems.push_back(thing->key + " may only be used in treasure levels");
        if (count < 1 || count > thing->most)
            problems.push_back("the number in the basket is not allowed for " + thing->key);
    }
}

/// Checks the things that stand in a closet from the start. In the lesson the player takes them back, then fills the
/// closet.
void CheckPlaced(const Closet& closet, Problems& problems) {
    std::vector<Room> rooms;
    for (const auto& [uid, kind] : closet.Compartments()) rooms.emplace_back(uid, *kind);
    for (const auto& [thing, compartment, at] : closet.placed) {
        // The rooms start empty and take the things in the order listed, so each has to fit in
        // with those before it.
        const auto room = std::ranges::find(rooms, compartment, &Room::uid);
        const auto isIts = [&](const Closet::Basket& basket) { return basket.thing == thing; };
        if (room == rooms.end() || !room->Put(*thing, at))
            problems.push_back(thing->key + " doesn't fit where it is placed at the start");
        else if (!thing->isSleeper && std::ranges::none_of(closet.baskets, isIts))
            problems.push_back(thing->key + " is placed at the start, but has no basket");
    }
    // This waits until all things are in, because a later one may cover an earlier one. Sleepers
    // are tested too.
    for (const Room& room : rooms)
        for (const Stored& each : room.content.Things())
            if (room.content.TopOfPile(each.id) != each.id)
                problems.push_back(
                    "something covers a thing that is placed at the start, so that it can't be taken out");
}

}  // namespace

std::vector<std::string> Check(const Closets& closets, const Solutions& solutions) {
    Problems problems;
    CheckTables(closets, problems);
    std::map<const Thing*, int> seen;
    // Closets are twins if they have the same rows and the same set of things. Counts, grade,
    // shape, the locked compartment and placed things don't matter, so 3 pots in one and 4 in the
    // other still make twins. Kinds and things are compared by address.
    std::map<std::pair<std::vector<std::vector<Closet::Column>>, std::set<const Thing*>>, int> known;
    for (const auto& [level, closet] : closets) {
        Problems own;
        CheckThings(closet, own);
        CheckPlaced(closet, own);
        const auto solution = solutions.find(level);
        const std::string fault =
            solution == solutions.end() ? "it has no solution in solutions.txt" : Follow(closet, solution->second);
        if (!fault.empty()) own.push_back(fault);

        std::set<const Thing*> things;
        for (const auto& [thing, count] : closet.baskets) things.insert(thing);
        // Levels come in rising order and emplace keeps an entry that exists, so the lowest level
        // stays.
        for (const Thing* thing : things) seen.emplace(thing, level);
        const auto [twin, isNew] = known.emplace(std::pair(closet.rows, things), level);
        if (!isNew) own.push_back(fmt::format("it is the same as level {}", twin->second));
        for (const std::string& problem : own) problems.push_back(fmt::format("level {}: {}", level, problem));
    }
    // A thing in no basket gets level 0 from seen here, so one planned for level 7 is reported if
    // it never appears.
    for (const Thing& thing : Things())
        if (!thing.isGold && !thing.isSleeper && seen[&thing] != thing.from)
            problems.push_back(
                fmt::format("{} should first appear in level {}, not {}", thing.key, thing.from, seen[&thing]));
    return problems;
}

}  // namespace levels::shed

/*
 * Joins the lists of things and compartments in the CSV files with the game's tables, and finds
 * entries by key or id. The files say which entries exist, from which level on and how many fit
 * into a basket; the tables add types and sizes. Each list is read on its first use, which needs
 * the tables to be loaded, and then stays unchanged until the program ends. That is why other code
 * may keep pointers to the entries and compare them by address.
 */
#include "tools/levels/sorting/lists.h"

#include "common/tables/table.h"
#include "sorting/base/tables/closet_config.h"
#include "sorting/base/tables/thing_config.h"
#include "tools/levels/csv.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

namespace levels::shed {

namespace {

/// Returns the table row that belongs to a line of the lists. Throws if the tables don't have it yet.
template <class Row>
const Row& Made(const Row* row, const Line& line) {
    if (!row) throw std::runtime_error(line.at("id") + " is missing in the tables: run content/sorting/tables/make");
    return *row;
}

std::vector<Thing> ReadThings() {
    std::vector<Thing> things;
    for (const Line& line : ReadCsv(tableFolder / "things.csv")) {
        const int id = Number(line, "id");
        // Shop rows are matched by skinNumber, unlike those of the other two tables, which are
        // looked up by the id itself.
        const auto isIts = [&](const ShopItemConfig& look) { return look.skinNumber == id; };
        things.push_back({
            .id = id,
            .key = line.at("key"),
            .isGold = line.at("kind") == "gold",
            .isSleeper = line.at("kind") == "sleeper",
            .type = Made(TableOf<ShopItemConfig>().First(isIts), line).ItemType,
            .size = Made(TableOf<ThingConfig>().Find(id), line).Size(),
            .most = Number(line, "most"),
            .from = Number(line, "from"),
        });
    }
    return things;
}

std::vector<Kind> ReadKinds() {
    std::vector<Kind> kinds;
    for (const Line& line : ReadCsv(tableFolder / "compartments.csv")) {
        const int id = Number(line, "id");
        const ClosetGridConfig& row = Made(TableOf<ClosetGridConfig>().Find(float(id)), line);
        // A GridHeight below 1 becomes a hang of 1.
        kinds.push_back({
            .id = id,
            .type = row.GridType,
            .cells = {row.GridSizeX, row.GridSizeY, row.GridSizeZ},
            .hang = std::max(row.GridHeight, 1),
            .pitch = Number(line, "pitch"),
            .from = Number(line, "from"),
        });
    }
    return kinds;
}

// Returns the first match as a reference into the list, so the list has to outlive it. Throws if
// there is none, so callers needn't check.
template <class Each, class Key, class Member>
const Each& Find(const std::vector<Each>& all, const Key& key, Member member) {
    const auto found = std::ranges::find(all, key, member);
    if (found == all.end()) throw std::runtime_error(fmt::format("there is nothing called {}", key));
    return *found;
}

}  // namespace

// The static is filled only once, even if several threads ask at the same time.
const std::vector<Thing>& Things() {
    static const std::vector<Thing> things = ReadThings();
    return things;
}
const Thing& FindThing(std::string_view key) { return Find(Things(), key, &Thing::key); }
const Thing& FindThing(int id) { return Find(Things(), id, &Thing::id); }

const std::vector<Kind>& Kinds() {
    static const std::vector<Kind> kinds = ReadKinds();
    return kinds;
}
const Kind& FindKind(int id) { return Find(Kinds(), id, &Kind::id); }
// The box is recognized by its from of 0, which also keeps it out of the columns of a closet. If
// several kinds had 0, the first in the file would be taken.
const Kind& StorageBox() { return Find(Kinds(), 0, &Kind::from); }

}  // namespace levels::shed

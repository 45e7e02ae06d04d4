/*
 * Collects the descriptions of the configuration tables in one shared list, in the order of
 * registration, so that other code can go through them.
 */
#include "watersort/base/tables/table_list.h"

#include "engine/core/game_registrations.h"

namespace watersort {

namespace {
struct TableList : Single<TableList> {
    std::vector<TableKind> kinds;
};
}  // namespace

const std::vector<TableKind>& AllTables() { return TableList::Instance().kinds; }

void RegisterTable(const TableKind& kind) {
    TableList::Instance().kinds.push_back(kind);
    // Removes the last entry rather than this particular one, which matches if registrations are
    // undone newest first.
    GameRegistrations::Instance().Add([] { TableList::Instance().kinds.pop_back(); });
}

}  // namespace watersort

/*
 * Checks the tables of a game against the records that its code reads them into. Check goes
 * through all registered kinds of tables, row by row, and then through the settings, which are
 * single records. Read, CheckTable and CheckSingle hand each problem to Complain, which prints and
 * counts it, and go on, so one run shows the faults of all tables. The count decides the exit
 * code.
 */
#include "engine/core/json.h"
#include "engine/platform/files.h"
#include "framework/effects/effect_data.h"
#include "framework/tables/table_check.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tables/table_list.h"
#include "watersort/player/ranks/rank_table.h"
#include "watersort/start/registration.h"

#include <fmt/format.h>

#include <set>

namespace tables {

using namespace watersort;

namespace {

// A table in the first folder hides one of the same name in the second.
constexpr std::string_view folder = "content/watersort/tables/", shared = "content/common/tables/";
int faults = 0;

// Table and row are printed without a space between them, so a row brings its own, as in " row 7".
// It is empty if the fault concerns the whole table.
void Complain(std::string_view table, std::string_view row, std::string_view fault) {
    fmt::print(stderr, "{}{}: {}\n", table, row, fault);
    ++faults;
}

/// Returns null and prints an error if the table is missing or damaged.
Json Read(std::string_view table) {
    // This text stays if neither folder has the file. If there is one, ParseJson replaces it with
    // what is wrong in the text.
    std::string reason = "is missing";
    auto text = Files::Read(fmt::format("{}{}.json", folder, table));
    if (!text) text = Files::Read(fmt::format("{}{}.json", shared, table));
    const auto json = text ? ParseJson(*text, &reason) : std::nullopt;
    if (!json) Complain(table, "", reason);
    return json.value_or(Json());
}

// Expects an object with a list named Datas. Without it there are no rows to check, so the fault
// is reported and the rest skipped.
void CheckTable(const TableKind& kind) {
    const Json table = Read(kind.name);
    if (table.is_null()) return;
    if (!table.is_object() || !table.contains("Datas") || !table["Datas"].is_array())
        return Complain(kind.name, "", "has no list of rows named Datas");
    std::set<std::string> keys;
    for (const Json& row : table["Datas"]) {
        const std::string key = kind.keyOf(row), place = " row " + key;
        for (const std::string& fault : kind.faultsOf(row)) Complain(kind.name, place, fault);
        // insert fails if the key is there already, so a key that occurs three times is reported
        // twice.
        if (!keys.insert(key).second) Complain(kind.name, place, "exists twice");
    }
}

// For tables whose file is one record, without Datas and keys.
template <class Record>
void CheckSingle() {
    const std::string_view name = NameOf(RecordType<Record>());
    const Json record = Read(name);
    if (record.is_null()) return;
    for (const std::string& fault : CheckRow<Record>(record)) Complain(name, "", fault);
}

int Check() {
    const Session session;
    // The kinds have to be registered before AllTables lists them.
    RegisterGame();
    for (const TableKind& kind : AllTables()) CheckTable(kind);
    CheckTable(TableKindOf<EffectData>("EffectConfig"));
    CheckSingle<SettingConfig>();
    CheckSingle<NewRankSettingConfig>();
    // Gives 0 or 1 instead of the count, as many systems keep just the lowest 8 bits of an exit
    // code and would turn 256 faults into 0.
    return faults > 0;
}

}  // namespace
}  // namespace tables

/// Reports every column of content/watersort/tables that the game would misread. The values are checked by
/// content/watersort/tables/check.
int main() { return tables::Check(); }

#pragma once
#include "common/tables/table.h"
#include "framework/tables/table_check.h"
#include "watersort/watersort.h"

#include <concepts>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// A table of the configuration, for code that doesn't know the type of its rows.
struct TableKind {
    std::string_view name;
    void (*read)();
    std::string (*keyOf)(JsonNode row);
    std::vector<std::string> (*faultsOf)(JsonNode row);
};

template <Described Row>
TableKind TableKindOf(std::string_view name = NameOf(RecordType<Row>())) {
    const auto keyOf = [](JsonNode json) {
        Row row;
        FromJson(json, row);
        if constexpr (std::convertible_to<decltype(row.UniqueID()), std::string>)
            return std::string(row.UniqueID());
        else
            return std::to_string(int(row.UniqueID()));
    };
    return {name, [] { TableOf<Row>(); }, keyOf, [](JsonNode json) { return CheckRow<Row>(json); }};
}

const std::vector<TableKind>& AllTables();
void RegisterTable(const TableKind& kind);
/// Registers a table that is read when the game starts and checked by tools/tables: `RegisterTable<StickResConfig>();`
template <Described Row>
void RegisterTable() {
    RegisterTable(TableKindOf<Row>());
}

}  // namespace watersort

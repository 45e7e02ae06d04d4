#pragma once
#include "engine/core/json_node.h"
#include "engine/core/session.h"
#include "framework/resources/resources_info.h"
#include "framework/tables/config_table.h"
#include "framework/tables/table_check.h"

#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// Reads the game's tables. Each is a text named after its row type, with `{"Datas":[row, ...]}` or only the list of
/// rows. A row type is described and has a function that returns its key:
///
///     struct SkinRow { int id = 0; std::string res; int UniqueID() const { return id; } };
///     DESCRIBE(SkinRow, id, res)
///     std::map<int, SkinRow> skins = ConfigRead::Table<SkinRow>();
///
/// Logs each missing or damaged table, duplicate key, missing column and column with a wrong value once.
class ConfigRead : public Single<ConfigRead> {
public:
    /// The loaded configuration. A game sets it before it reads its first table.
    Ref<ResourcesInfo> configRes;

    /// Returns all rows by key. The first row of a key counts. The table can have another name than its row type.
    template <Described Row>
    static auto Table(std::string_view name = NameOf(RecordType<Row>())) {
        std::map<std::decay_t<decltype(Row().UniqueID())>, Row> table;
        for (Row& row : Rows<Row>(name)) {
            const auto key = row.UniqueID();
            if (!table.emplace(key, std::move(row)).second) ReportDoubledKey(name, key);
        }
        return table;
    }

    /// Returns all rows in the order of the table, with access by key. The first row of a key counts.
    template <Described Row>
    static ConfigTable<Row> OrderedTable(std::string_view name = NameOf(RecordType<Row>())) {
        ConfigTable<Row> table;
        for (Row& row : Rows<Row>(name)) {
            const auto key = row.UniqueID();
            if (!table.Add(std::move(row))) ReportDoubledKey(name, key);
        }
        return table;
    }

    /// Returns all rows in the order of the table.
    template <Described Row>
    static std::vector<Row> Rows(std::string_view name = NameOf(RecordType<Row>())) {
        const JsonDocument document = Instance().RowsOf(name);
        if (document.Root().Size() > 0) CheckColumns<Row>(name, document.Root());
        std::vector<Row> rows;
        FromJson(document.Root(), rows);
        return rows;
    }

    /// Returns a table that is a single record, or the first row of a list. Returns nullopt if it is missing or
    /// damaged.
    template <Described Record>
    static std::optional<Record> Single() {
        const std::string_view name = NameOf(RecordType<Record>());
        const JsonDocument document = Instance().RecordOf(name);
        Record record;
        if (document.Root().Size() == 0 || !FromJson(document.Root()[0], record)) return std::nullopt;
        CheckColumns<Record>(name, document.Root());
        return record;
    }

private:
    template <Described Row>
    static void CheckColumns(std::string_view table, JsonNode rows) {
        ForEachField<Row>([&](std::string_view column, auto field) {
            CheckColumn(table, column, rows, TypeErrorOf<std::decay_t<decltype(std::declval<Row>().*field)>>);
        });
    }
    static void CheckColumn(std::string_view table, std::string_view column, JsonNode rows,
                            std::string_view (*faultOf)(JsonNode));

    /// Parses the text of a table, starting at the first of the given brackets. Logs an error and returns null if that
    /// fails.
    Json Read(std::string_view name, std::string_view brackets) const;
    JsonDocument RowsOf(std::string_view name) const;
    /// Returns a table that is a single record as a list of one row, or an empty list if there is none.
    JsonDocument RecordOf(std::string_view name) const;
    static void ReportDoubledKey(std::string_view table, const std::string& key);
    /// Logs an error for a duplicate key that is a number or an enumeration.
    template <class Key>
    static void ReportDoubledKey(std::string_view table, Key key) {
        ReportDoubledKey(table, std::to_string(int64_t(key)));
    }
};

}  // namespace framework

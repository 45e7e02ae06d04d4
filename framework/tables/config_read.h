#pragma once
#include "engine/core/json.h"
#include "engine/core/session.h"
#include "framework/resources/resources_info.h"
#include "framework/tables/config_table.h"

#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// Reads the tables of the game's configuration: each is a text named after its row type, `{"Datas":[row, ...]}` or the
/// bare list of rows. A row type is described, and says which field is its key:
///
///     struct SkinRow { int id = 0; std::string res; int UniqueID() const { return id; } };
///     DESCRIBE(SkinRow, id, res)
///     std::map<int, SkinRow> skins = ConfigRead::Table<SkinRow>();
///
/// A table that is missing or damaged, a key that comes twice, a column that no row has and one with a value of another
/// type are each said once.
class ConfigRead : public Single<ConfigRead> {
public:
    /// The loaded configuration. A game sets it before it reads its first table.
    Ref<ResourcesInfo> configRes;

    /// All rows by their key; of equal keys the first. The table may have another name than its rows.
    template <Described Row>
    static auto Table(std::string_view name = NameOf(RecordType<Row>())) {
        std::map<std::decay_t<decltype(Row().UniqueID())>, Row> table;
        for (Row& row : Rows<Row>(name)) {
            const auto key = row.UniqueID();
            if (!table.emplace(key, std::move(row)).second) ReportDoubledKey(name, ToJson(key));
        }
        return table;
    }

    /// The same for tables whose order means something.
    template <Described Row>
    static ConfigTable<Row> OrderedTable(std::string_view name = NameOf(RecordType<Row>())) {
        ConfigTable<Row> table;
        for (Row& row : Rows<Row>(name)) {
            const auto key = row.UniqueID();
            if (!table.Add(std::move(row))) ReportDoubledKey(name, ToJson(key));
        }
        return table;
    }

    /// All rows in order of the table.
    template <Described Row>
    static std::vector<Row> Rows(std::string_view name = NameOf(RecordType<Row>())) {
        std::vector<Column> columns;
        ForEachField<Row>([&](std::string_view field, auto) { columns.push_back({std::string(field)}); });
        std::vector<Row> rows;
        for (const Json& json : Instance().RowsOf(name)) {
            Row& row = rows.emplace_back();
            auto column = columns.begin();
            ForEachField<Row>([&](std::string_view, auto field) { (column++)->Read(json, row.*field); });
        }
        if (!rows.empty()) ReportFaults(name, columns);
        return rows;
    }

    /// A table that is a single record; none when it is missing or damaged.
    template <Described Record>
    static std::optional<Record> Single() {
        Record record;
        if (!FromJson(Instance().Read(NameOf(RecordType<Record>()), "{"), record)) return std::nullopt;
        return record;
    }

private:
    /// A field of the rows, and what was found for it.
    struct Column {
        std::string name;
        bool isThere = false;
        std::string wrongValue = {};

        template <class Value>
        void Read(const Json& row, Value& value) {
            const auto cell = row.find(name);
            if (cell == row.end()) return;
            isThere = true;
            if (!FromJson(*cell, value) && !cell->is_null()) wrongValue = cell->dump();
        }
    };

    /// What stands behind the first of the opening brackets; null, with a line, when there is no such table.
    Json Read(std::string_view name, std::string_view brackets) const;
    Json RowsOf(std::string_view name) const;
    static void ReportFaults(std::string_view table, const std::vector<Column>& columns);
    static void ReportDoubledKey(std::string_view table, const Json& key);
};

}  // namespace framework

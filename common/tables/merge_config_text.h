#pragma once
#include "common/common.h"
#include "engine/core/json.h"
#include "framework/log/c_log.h"
#include "framework/tables/config_table.h"
#include "framework/tables/table_check.h"

#include <string>
#include <string_view>

namespace common {

/// Adds the rows of a table that arrives as text while the game runs: `{"Datas":[row, ...]}`. Ignores anything before
/// the first brace, and rows whose key already exists. Returns an empty string, or adds nothing and returns the error.
template <Described Row, class Check = decltype([](const Row&) { return true; })>
std::string MergeConfigText(ConfigTable<Row>& table, std::string_view text, Check isSound = {}) {
    std::string fault = "it has no list of rows named Datas";
    const size_t start = text.find('{');
    const auto json = start == std::string::npos ? std::nullopt : ParseJson(text.substr(start), &fault);
    if (!json || !json->contains("Datas") || !json->at("Datas").is_array()) return fault;
    std::vector<Row> rows;
    for (const Json& each : json->at("Datas")) {
        if (const auto faults = CheckRow<Row>(each); !faults.empty()) return faults.front();
        FromJson(each, rows.emplace_back());
        if (!isSound(rows.back())) return fmt::format("row {} lacks a value", rows.back().UniqueID());
    }
    for (Row& row : rows) {
        const auto key = row.UniqueID();
        if (!table.Add(std::move(row)))
            CLog::Error(fmt::format("表[{}]中有相同键({})", NameOf(RecordType<Row>()), key));
    }
    return "";
}

}  // namespace common

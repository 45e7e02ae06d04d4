/*
 * Turns the text of a table into a JSON list of rows and logs what is wrong with it. Read answers
 * a failure with null, which RowsOf and RecordOf turn into an empty list, so their callers see a
 * table without rows.
 */
#include "framework/tables/config_read.h"

#include "engine/core/json.h"
#include "framework/log/c_log.h"

#include <algorithm>

namespace framework {

Json ConfigRead::Read(std::string_view name, std::string_view brackets) const {
    if (!configRes) {
        CLog::Error("ResourcesInfo为NULL: " + std::string(name));
        return {};
    }
    const std::optional<std::string> text = configRes->LoadText(name);
    if (!text) {
        CLog::Error("配置文件不存在" + std::string(name));
        return {};
    }
    // Skips what precedes the first bracket: in x=[1] parsing starts at 2. Without a bracket, min
    // turns npos into the size, because substr throws beyond it.
    const size_t begin = std::min(text->find_first_of(brackets), text->size());
    std::string reason;
    if (std::optional<Json> json = ParseJson(std::string_view(*text).substr(begin), &reason)) return *std::move(json);
    CLog::Error(fmt::format("the table {} is damaged: {}", name, reason));
    return {};
}

JsonDocument ConfigRead::RowsOf(std::string_view name) const {
    Json rows = Read(name, "{[");
    // The inner Json takes the rows out before the assignment replaces the object that holds them.
    if (rows.is_object()) rows = rows.contains("Datas") ? Json(std::move(rows["Datas"])) : Json();
    return rows.is_array() ? std::move(rows) : Json::array();
}

JsonDocument ConfigRead::RecordOf(std::string_view name) const {
    Json record = Read(name, "{[");
    if (record.is_array()) return record;
    Json list = Json::array();
    if (record.is_object()) list.push_back(std::move(record));
    return list;
}

void ConfigRead::CheckColumn(std::string_view table, std::string_view column, JsonNode rows,
                             std::string_view (*faultOf)(JsonNode)) {
    bool isThere = false;
    for (int i = 0; i < rows.Size(); ++i) {
        const auto value = rows[i].Find(column);
        if (!value) continue;
        isThere = true;
        // Only the first fault of a column is logged, with rows counted from 1.
        if (const std::string_view fault = faultOf(*value); !fault.empty())
            return CLog::Error(fmt::format("the table {}, row {}: {} {}", table, i + 1, column, fault));
    }
    // A column that only some rows lack passes without a warning.
    if (!isThere) CLog::Warning(fmt::format("the table {} has no column '{}'", table, column));
}

void ConfigRead::ReportDoubledKey(std::string_view table, const std::string& key) {
    CLog::Error(fmt::format("表[{}]中有相同键({})", table, key));
}

}  // namespace framework

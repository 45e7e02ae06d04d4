#include "framework/tables/config_read.h"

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
    const size_t begin = std::min(text->find_first_of(brackets), text->size());
    std::string reason;
    if (std::optional<Json> json = ParseJson(std::string_view(*text).substr(begin), &reason)) return *std::move(json);
    CLog::Error(fmt::format("the table {} is damaged: {}", name, reason));
    return {};
}

Json ConfigRead::RowsOf(std::string_view name) const {
    Json rows = Read(name, "{[");
    if (rows.is_object()) rows = rows.contains("Datas") ? Json(rows["Datas"]) : Json();
    return rows.is_array() ? rows : Json::array();
}

void ConfigRead::CheckColumn(std::string_view table, std::string_view column, const Json& rows,
                             std::string_view (*faultOf)(const Json&)) {
    bool isThere = false;
    for (size_t i = 0; i < rows.size(); ++i) {
        const auto value = rows[i].find(std::string(column));
        if (value == rows[i].end()) continue;
        isThere = true;
        if (const std::string_view fault = faultOf(*value); !fault.empty())
            return CLog::Error(fmt::format("the table {}, row {}: {} {}", table, i + 1, column, fault));
    }
    if (!isThere) CLog::Warning(fmt::format("the table {} has no column '{}'", table, column));
}

void ConfigRead::ReportDoubledKey(std::string_view table, const Json& key) {
    CLog::Error(fmt::format("表[{}]中有相同键({})", table, key.is_string() ? key.get<std::string>() : key.dump()));
}

}  // namespace framework

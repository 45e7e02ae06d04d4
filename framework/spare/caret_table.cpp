/*
 * Loads a text from the configuration bundle, cuts it at each '^' and stores the rows under the
 * keys that KeyOf finds in them. A missing bundle or text gives an empty map.
 */
#include "framework/spare/caret_table.h"

#include "framework/log/c_log.h"
#include "framework/tables/config_read.h"

namespace framework {

namespace {
/// Returns the key of a row, which is between the first ':' and the first ','.
std::string_view KeyOf(std::string_view row) {
    // Without a ':' find returns npos, and adding 1 wraps it to 0, which is rejected below. In
    // {"id":7,"res":"rose"} begin is 6 and end is 7, so the key is 7.
    const size_t end = row.find(','), begin = row.find(':') + 1;
    if (begin == 0 || end == row.npos || end < begin) return {};
    std::string_view key = row.substr(begin, end - begin);
    while (key.starts_with('"')) key.remove_prefix(1);
    while (key.ends_with('"')) key.remove_suffix(1);
    return key;
}
}  // namespace

std::map<std::string, std::string> ReadCaretTable(std::string_view name) {
    const Ref<ResourcesInfo>& bundle = ConfigRead::Instance().configRes;
    if (!bundle) CLog::Error("ResourcesInfo为NULL: " + std::string(name));
    const std::optional<std::string> text = bundle ? bundle->LoadText(name) : std::nullopt;
    if (bundle && !text) CLog::Error("配置文件不存在" + std::string(name));

    std::map<std::string, std::string> rows;
    std::string_view rest = text ? std::string_view(*text) : "";
    // Text after the last '^' is not read as a row.
    for (size_t end; (end = rest.find('^')) != rest.npos; rest.remove_prefix(end + 1)) {
        const std::string_view row = rest.substr(0, end);
        if (row.empty()) continue;
        // If a key occurs twice, the first row is kept.
        if (const std::string_view key = KeyOf(row); !key.empty())
            rows.emplace(key, row);
        else
            CLog::Error(fmt::format("配置文件{} 中数据[{}]不合法", name, row));
    }
    return rows;
}

}  // namespace framework

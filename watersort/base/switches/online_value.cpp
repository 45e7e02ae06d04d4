/*
 * Finds the text of an online parameter by trying three sources in turn, and parses it into
 * integers for callers that expect numbers. The first source, the fixed value, depends on the
 * active row in ProcessControl, so a Read before that row is set can't find one. Each source that
 * is consulted after the fixed value is logged, and so is the final result.
 */
#include "watersort/base/switches/online_value.h"

#include "common/tables/table.h"
#include "engine/core/strings.h"
#include "framework/log/c_log.h"
#include "sdk/services/app_info_manager.h"
#include "watersort/base/switches/process_config.h"
#include "watersort/base/switches/process_control.h"

#include <vector>

namespace watersort {

OnlineValue OnlineValue::Read(int id) {
    const OnlineValueConfig* row = TableOf<OnlineValueConfig>().Find(id);
    if (!row) {
        CLog::Error(fmt::format("OnlineValueConfig has no row {}", id));
        return {};
    }
    const auto note = [row](std::string_view source, const std::string& text) {
        CLog::Log(LogTAG::Config, fmt::format("{}参数配置——key:{}&value:{}", source, row->OnlineKey, text));
    };
    std::string text = ProcessControl::Instance().GetIsOpenOnline(*row);
    // The assignment inside the call stores the text before it is logged, so the next line tests
    // the new value. An empty online value counts as not set.
    if (text.empty()) note("读取在线", text = AppInfoManager::GetOnlineConfigParams(row->OnlineKey));
    if (text.empty()) note("读取默认", text = row->defaultValue);
    note("当前", text);
    return {row->OnlineKey, std::move(text)};
}

void OnlineValue::SayUnread(std::string_view line) const { text.empty() ? CLog::Log(line) : CLog::Error(line); }

bool OnlineValue::ReadNumbers(std::initializer_list<int*> fields) const {
    const std::vector<std::string_view> tokens = Split(text, '_');
    // An empty text is tested separately, since the number of tokens alone need not reveal it.
    if (text.empty() || tokens.size() != fields.size()) {
        SayUnread(fmt::format("{0}——未读取在线参数配置:{0}", key));
        return false;
    }
    std::vector<int> numbers;
    for (const std::string_view token : tokens) {
        const auto number = ParseNumber<int>(token);
        if (!number) {
            // Counts from 1: for "5_x_7" one number has been stored when "x" fails, so the line
            // names parameter 2.
            CLog::Error(fmt::format("{}——配置参数格式错误:第{}个参数信息格式错误", key, numbers.size() + 1));
            return false;
        }
        numbers.push_back(*number);
    }
    // The fields are written only now that every token has been parsed; this is what keeps them
    // unchanged on failure.
    size_t place = 0;
    for (int* field : fields) *field = numbers[place++];
    return true;
}

}  // namespace watersort

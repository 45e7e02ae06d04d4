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
    std::string text = ProcessControl::Instance().GetIsOpenOnline(*row);
    if (text.empty()) text = AppInfoManager::GetOnlineConfigParams(row->OnlineKey);
    if (text.empty()) text = row->defaultValue;
    CLog::Log(LogTAG::Config, fmt::format("当前参数配置——key:{}&value:{}", row->OnlineKey, text));
    return {row->OnlineKey, std::move(text)};
}

bool OnlineValue::ReadNumbers(std::initializer_list<int*> fields) const {
    if (text.empty()) return false;
    const std::vector<std::string_view> tokens = Split(text, '_');
    if (tokens.size() != fields.size()) {
        CLog::Error(fmt::format("{}: \"{}\" has {} values in place of {}", key, text, tokens.size(), fields.size()));
        return false;
    }
    std::vector<int> numbers;
    for (const std::string_view token : tokens) {
        const auto number = ParseNumber<int>(token);
        if (!number) {
            CLog::Error(fmt::format("{}: value {} of \"{}\" is no whole number", key, numbers.size() + 1, text));
            return false;
        }
        numbers.push_back(*number);
    }
    size_t place = 0;
    for (int* field : fields) *field = numbers[place++];
    return true;
}

}  // namespace watersort

/*
 * Turns a configured item text into a reward, or logs the reason for a refusal and returns
 * nullopt.
 */
#include "common/items/reward_data.h"

#include "engine/core/strings.h"
#include "framework/log/c_log.h"

namespace common {

std::optional<RewardData> ItemConst::GetRewardDataByStr(std::string_view text) {
    // The nullopt converts to the empty result, so a check can log and leave in one statement.
    const auto refuse = [](std::string_view reason) {
        CLog::Error(fmt::format("通过配置字符串转奖励数据失败, {}", reason));
        return std::nullopt;
    };
    if (text.empty()) return refuse("数据为空");
    const std::vector<std::string_view> parts = Split(text, ';');
    if (parts.size() != 2) return refuse("数据有误");
    const auto item = ParseNumber<int>(parts[0]), count = ParseNumber<int>(parts[1]);
    if (!item || !count) return refuse("数据转换有误");
    // The text holds no order, so rewardOrder stays 0.
    return RewardData{*item, *count};
}

}  // namespace common

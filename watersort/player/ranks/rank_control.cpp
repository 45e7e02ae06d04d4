/*
 * Keeps the player's rank and score in the record of RankManager. The score is stored as decimal
 * text in hundredths of a point, so it can outgrow the built-in integers, and is converted on each
 * access. CheckOpenEvDayRankRefreshUI() compares the clock with the stored limits of the day and
 * lowers the rank for the days missed.
 */
#include "watersort/player/ranks/rank_control.h"

#include "common/tables/rival_config.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "sdk/services/app_info_manager.h"
#include "watersort/base/tools/today.h"
#include "watersort/player/ranks/rank_table.h"
#include "watersort/player/skins/head_skin_control.h"

#include <algorithm>

namespace watersort {

RankManager& RankControl::Manager() { return DataManagerPool::Of<RankManager>(); }

void RankControl::OnInit() {
    CountryFlags& flags = CountryFlags::Instance();
    AppInfoManager::Instance().GetOnlineOsCountryCode_Override(
        {&flags, [&flags](const std::string& code) { flags.playerCountryFlag = FlagOf(code); }});
}

BigInteger RankControl::CurPlayerScore() const {
    const std::string& digits = Data().curPlayerScore;
    // Anything but plain digits counts as a score of 0. Of "000", the last zero is kept, so that
    // the text isn't empty.
    const bool isNumber = !digits.empty() && std::ranges::all_of(digits, [](char c) { return c >= '0' && c <= '9'; });
    // With a leading zero, the digits would be read as an octal number.
    return isNumber ? BigInteger(digits.substr(std::min(digits.find_first_not_of('0'), digits.size() - 1))) : 0;
}

void RankControl::AddPlayerScore(int points) {
    // Converted before multiplying, so that many points can't overflow an int. 35 points add 3500,
    // and negative points add nothing.
    const BigInteger score = CurPlayerScore() + BigInteger(std::max(points, 0)) * 100;
    Data().curPlayerScore = score.str();
    CLog::Log("当前得分：" + BigNumExtension::BigToString(score));
}

RankItemData RankControl::GetCurPlayerRankInfo(int rank, const BigInteger& score) const {
    return {rank, HeadSkinControl::Instance().CurSkinName(), LangModule::Get("PlayerName"),
            BigNumExtension::BigToString(score)};
}

bool RankControl::CheckOpenEvDayRankRefreshUI() {
    constexpr int64_t day = 86'400'000;
    RankData& data = Data();
    const int64_t now = CurrentTimestamp();
    if (now >= data.getDayLimitTimeSpam_Min && now <= data.getDayLimitTimeSpam_Max) return false;

    // If the clock was set back, the player loses no places.
    const int64_t days = now > data.getDayLimitTimeSpam_Max ? (now - data.getDayLimitTimeSpam_Max) / day + 1 : 0;
    const int last = PlayerInitRank() + RankSetting().rankDownLimit;
    CLog::Log(fmt::format("跨天更新排名次数：{}", days));
    // Ends at the last rank, so even a very long absence takes few steps. The places lost are
    // drawn anew for the rank reached so far.
    for (int64_t i = 0; i < days && data.playerCurRank < last; ++i) {
        const int places = GetRandomRankDownNum(data.playerCurRank);
        data.playerCurRank = std::min(data.playerCurRank + places, last);
        CLog::Log(fmt::format("排名下降：{}", places));
    }
    Manager().UpdateLimTimeSpan();
    return true;
}

}  // namespace watersort

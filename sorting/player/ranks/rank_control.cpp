/*
 * Keeps the player's rank and score in a saved record and moves them by random amounts from the
 * rank bands. Startup fills in missing values, lowers the rank for days away and asks for the
 * country's flag. After a closet, Climb updates the record and returns a RankRise, which RowsFor
 * turns into list rows with the help of the functions that invent places and rivals.
 */
#include "sorting/player/ranks/rank_control.h"

#include "common/tables/rival_config.h"
#include "engine/core/random.h"
#include "engine/core/strings.h"
#include "framework/data/data_manager_pool.h"
#include "framework/time/time_helper.h"
#include "sdk/services/app_info_manager.h"

#include <algorithm>
#include <cstdlib>

namespace sorting {

namespace {

RankData& Record() { return DataManagerPool::Of<RankManager>().data; }

/// Returns a random number from the range of the band that contains the rank. The last band has no end.
int Draw(int rank, std::vector<int> RankSubConfig::* range) {
    // Takes the first band whose upper end reaches the rank, so the rows must be in ascending
    // order of areaValue. A missing band, or a range without exactly two values, gives 1.
    const auto& bands = TableOf<RankSubConfig>();
    const RankSubConfig* band = bands.First([&](const RankSubConfig& each) { return each.areaValue >= rank; });
    if (!band && !bands.IsEmpty()) band = &*(bands.end() - 1);
    const bool isWhole = band && (band->*range).size() == 2;
    return isWhole ? Random::Shared().Int((band->*range)[0], (band->*range)[1]) : 1;
}

/// Stores the current day, which begins at midnight in the player's time zone.
void KeepToday(RankData& record) {
    // The stored day is inclusive at both ends: its last second is one second before the next
    // midnight.
    const DateTime midnight = std::chrono::floor<std::chrono::days>(LocalNow());
    record.getDayLimitTimeSpam_Min = TimeHelper::ToTimestampLong(midnight);
    record.getDayLimitTimeSpam_Max =
        TimeHelper::ToTimestampLong(midnight + std::chrono::days(1) - std::chrono::seconds(1));
}

}  // namespace

void RankControl::OnInit() {
    RankData& record = Record();
    const auto& bands = TableOf<RankSubConfig>();
    if (record.playerCurRank <= 0) record.playerCurRank = bands.IsEmpty() ? 1 : (bands.end() - 1)->areaValue;
    // Must come before the rank is lowered. A timestamp of 0 would otherwise count as an absence
    // since 1970 and cost a new player the full 30 days.
    if (record.getDayLimitTimeSpam_Min == 0 || record.getDayLimitTimeSpam_Max == 0) KeepToday(record);
    LowerRankForDaysAway();
    AppInfoManager::Instance().GetOnlineOsCountryCode_Override(
        {this, [this](const std::string& code) { playerCountryFlag = FlagOf(code); }});
}

/// Lowers the rank for each day since the last visit, but for no more than a month. A clock that was set back has the
/// same effect.
void RankControl::LowerRankForDaysAway() {
    constexpr int mostDays = 30;
    RankData& record = Record();
    const int lastDay = DayNumber(TimeHelper::ToDateTime(record.getDayLimitTimeSpam_Min));
    const int days = std::min(std::abs(DayNumber(LocalNow()) - lastDay), mostDays);
    // Each day draws from the band of the rank reached so far, so a long absence can cross into
    // other bands.
    for (int i = 0; i < days; ++i) record.playerCurRank += Draw(record.playerCurRank, &RankSubConfig::randDownValue);
    // Moves the stored day forward, so that the same absence isn't charged again at the next
    // start.
    KeepToday(record);
}

int RankControl::CurPlayerRank() const { return Record().playerCurRank; }
void RankControl::SetCurPlayerRank(int rank) { Record().playerCurRank = std::max(rank, 1); }
int64_t RankControl::CurPlayerScore() const { return ParseNumber<int64_t>(Record().curPlayerScore).value_or(0); }

RankRise RankControl::Climb(int stars) {
    RankData& record = Record();
    const int64_t lastScore = CurPlayerScore(), score = lastScore + std::max(stars, 0) * RankPlace::star;
    record.curPlayerScore = std::to_string(score);
    const int places = Draw(record.playerCurRank, &RankSubConfig::randValue);
    record.playerCurRank = std::max(record.playerCurRank - places, 1);
    // The old rank is rebuilt from the new one. From rank 3 with 5 places drawn, the record stops
    // at 1 and the returned rank before is 6, so Places() is still 5.
    return {{record.playerCurRank + places, lastScore}, {record.playerCurRank, score}};
}

std::vector<RankItemData> RankControl::RowsFor(const RankRise& rise, int shown) const {
    const int half = shown / 2;
    if (rise.Places() > 0) return Settle(DymicRank(rise, shown, RankSetting()), playerCountryFlag);
    // The counts and the player's own row add up to `shown`: 8 rows are 3 above, the player and 4
    // below. StaticRank starts at the top, hence the reversal.
    std::vector<RankPlace> places = StaticRank(rise.now, shown - 1 - half, half, RankSetting());
    std::ranges::reverse(places);
    return Settle(places, playerCountryFlag);
}

}  // namespace sorting

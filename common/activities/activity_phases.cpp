/*
 * Turns an activity's table row into four lists of conditions and decides from them which phase
 * comes next. Each pair of condition type and parameter text becomes one threshold, which is
 * compared with the current value in GameStatistics. Next() makes at most one move per call and
 * keeps no state of its own, so several calls may be needed to catch up. Resume() first corrects a
 * saved phase that the conditions no longer support.
 */
#include "common/activities/activity_phases.h"

#include "common/statistics/game_statistics.h"
#include "engine/core/strings.h"
#include "framework/log/c_log.h"
#include "framework/time/time_helper.h"

#include <algorithm>
#include <limits>

namespace common {

namespace {
/// Reads a date such as "20270214080000".
std::optional<int64_t> ReadDate(std::string_view text) {
    std::tm date{};
    int* const parts[] = {&date.tm_year, &date.tm_mon, &date.tm_mday, &date.tm_hour, &date.tm_min, &date.tm_sec};
    size_t at = 0;
    for (int* const part : parts) {
        // The year takes four digits, each later part two: "20270214080000" gives 2027, 2, 14, 8,
        // 0, 0.
        const size_t digits = at == 0 ? 4 : 2;
        const auto number = at + digits <= text.size() ? ParseNumber<int>(text.substr(at, digits)) : std::nullopt;
        if (!number) return std::nullopt;
        *part = *number;
        at += digits;
    }
    const std::chrono::year_month_day day{std::chrono::year(date.tm_year), std::chrono::month(unsigned(date.tm_mon)),
                                          std::chrono::day(unsigned(date.tm_mday))};
    // Rejects text with further characters after the seconds, and days that don't exist, such as
    // 30 February.
    if (at != text.size() || !day.ok()) return std::nullopt;
    return TimeHelper::ToTimestampLong(DateTime(std::chrono::local_days(day)) + std::chrono::hours(date.tm_hour) +
                                       std::chrono::minutes(date.tm_min) + std::chrono::seconds(date.tm_sec));
}

std::optional<Condition> ReadCondition(StatisticsEvent type, std::string_view text) {
    if (type == StatisticsEvent::Date) {
        const auto date = ReadDate(text);
        return date ? std::optional(Condition{type, {}, *date}) : std::nullopt;
    }
    // "5" is a value alone, while "12_5" is the value 5 for id 12. More than two parts are
    // invalid.
    const std::vector<std::string_view> parts = Split(text, '_');
    const auto value = ParseNumber<int64_t>(parts.back());
    if (!value || parts.size() > 2) return std::nullopt;
    if (parts.size() == 1) return Condition{type, {}, *value};
    const auto id = ParseNumber<int>(parts.front());
    return id ? std::optional(Condition{type, *id, *value}) : std::nullopt;
}

Conditions Read(int activity, const std::vector<int>& types, const std::vector<std::string>& params) {
    // A parameter that can't be read becomes a threshold that is practically out of reach. Leaving
    // the condition out would make the phase easier to enter, as an empty list always holds.
    constexpr int64_t never = std::numeric_limits<int64_t>::max();
    Conditions conditions;
    for (size_t i = 0; i < types.size(); ++i) {
        const auto type = StatisticsEvent(types[i]);
        const auto condition = ReadCondition(type, params[i]);
        if (!condition)
            CLog::Error(fmt::format("activity {}: '{}' is not a valid parameter for condition {}", activity, params[i],
                                    types[i]));
        conditions.push_back(condition.value_or(Condition{type, {}, never}));
    }
    return conditions;
}
}  // namespace

bool Condition::Holds() const { return GameStatistics::Instance().GameValue(type, id) >= value; }

bool Hold(const Conditions& conditions) { return std::ranges::all_of(conditions, &Condition::Holds); }

ActivityPhases::ActivityPhases(const PubActivityConfig& row)
    : notice(Read(row.id, row.noticeType, row.noticeParams)),
      launch(Read(row.id, row.launchType, row.launchParams)),
      over(Read(row.id, row.overType, row.overParams)),
      close(Read(row.id, row.closeType, row.closeParams)) {}

ActivityState ActivityPhases::Next(ActivityState state) const {
    using enum ActivityState;
    struct Move {
        ActivityState from, to;
        Conditions ActivityPhases::* when;
    };
    constexpr auto notice = &ActivityPhases::notice, launch = &ActivityPhases::launch, over = &ActivityPhases::over,
                   close = &ActivityPhases::close;
    // The first row that matches wins, so the order matters. A closed activity whose close
    // conditions hold stays closed, even if its notice conditions hold too. If both notice and
    // launch hold, Close leads to Notice, and only the next call leads to Launch. None has no row
    // and stays as it is.
    static constexpr Move moves[] = {
        {Close, Close, close},    {Close, Notice, notice}, {Close, Launch, launch}, {Close, Over, over},
        {Notice, Launch, launch}, {Notice, Over, over},    {Notice, Close, close},  {Launch, Over, over},
        {Launch, Close, close},   {Over, Close, close},
    };
    for (const Move& move : moves)
        if (move.from == state && Hold(this->*move.when)) return move.to;
    return state;
}

ActivityState ActivityPhases::Resume(ActivityState state, bool isNewRound) const {
    // Each phase counts the minutes since the notice from 0 again. Minutes that have passed stay passed in a round.
    const auto hold = [isNewRound](const Conditions& conditions) {
        return std::ranges::all_of(conditions, [isNewRound](const Condition& each) {
            return (!isNewRound && each.type == StatisticsEvent::LaterWarmUpMinute) || each.Holds();
        });
    };
    const bool isLaunched = hold(launch), isNoticed = hold(notice);
    // The activity had ended, but its end conditions no longer hold and it could begin again.
    // Close is the phase from which Next() can lead to any other.
    if (state == ActivityState::Over && (isLaunched || isNoticed) && !hold(over)) return ActivityState::Close;
    // Only the notice conditions are still met, so it goes back to Close, from where Next() can
    // announce it again.
    if (state == ActivityState::Launch && !isLaunched && isNoticed) return ActivityState::Close;
    return state;
}

}  // namespace common

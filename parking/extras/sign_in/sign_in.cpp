#include "parking/extras/sign_in/sign_in.h"

#include "common/tables/table.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/tables/setting_config.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdio>

namespace parking {

std::optional<std::chrono::year_month_day> ReadDay(const std::string& text) {
    int month = 0, day = 0, year = 0;
    if (std::sscanf(text.c_str(), "%d/%d/%d", &month, &day, &year) != 3) return std::nullopt;
    const std::chrono::year_month_day date{std::chrono::year(year), std::chrono::month(unsigned(month)),
                                           std::chrono::day(unsigned(day))};
    return date.ok() ? std::optional(date) : std::nullopt;
}

std::string WriteMoment(DateTime time) {
    const std::tm moment = ToCalendar(time);
    const int hour = moment.tm_hour % 12;
    return fmt::format("{}/{}/{} {}:{:02}:{:02} {}", moment.tm_mon + 1, moment.tm_mday, moment.tm_year + 1900,
                       hour == 0 ? 12 : hour, moment.tm_min, moment.tm_sec, moment.tm_hour < 12 ? "AM" : "PM");
}

bool SignIn::IsDue() {
    if (CurrentLevel() < Setting().SignLevel) return false;
    const auto last = ReadDay(Player().data.SignDataStr);
    return ReadDay(WriteMoment(LocalNow())) != last;
}

int SignIn::GiftOf(int day) {
    const SignInConfig* row = TableOf<SignInConfig>().Find(day);
    return row ? row->rewardNum : 0;
}

int SignIn::Take() {
    UserData& player = Player().data;
    const int day = std::clamp(player.SignInDay, 0, days - 1) + 1;
    player.SignInDay = day % days;
    player.SignDataStr = WriteMoment(LocalNow());
    Player().AddGold(GiftOf(day), "SignIn");
    GameReports::ActivitySuccess("SignIn", std::to_string(day));
    return day;
}

}  // namespace parking

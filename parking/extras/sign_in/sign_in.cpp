/*
 * Decides whether a daily gift is due, and pays it in gold. Take does not ask IsDue, so a caller
 * must do so first or a second gift is paid on the same day.
 */
#include "parking/extras/sign_in/sign_in.h"

#include "common/tables/table.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/tables/setting_config.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/saved_moment.h"
#include "parking/player/record/user_data.h"

#include <algorithm>

namespace parking {

bool SignIn::IsDue() {
    if (CurrentLevel() < Setting().SignLevel) return false;
    return Today() != ReadDay(Player().data.SignDataStr);
}

int SignIn::GiftOf(int day) {
    const SignInConfig* row = TableOf<SignInConfig>().Find(day);
    return row ? row->rewardNum : 0;
}

int SignIn::Take() {
    UserData& player = Player().data;
    // SignInDay holds the gifts taken in this round: 0 leads to day 1, and 6 to day 7, after which
    // 7 % 7 stores 0.
    const int day = std::clamp(player.SignInDay, 0, days - 1) + 1;
    player.SignInDay = day % days;
    player.SignDataStr = WriteMoment(LocalNow());
    Player().AddGold(GiftOf(day), "SignIn");
    GameReports::Activity(events::activity_success, "SignIn", std::to_string(day));
    return day;
}

}  // namespace parking

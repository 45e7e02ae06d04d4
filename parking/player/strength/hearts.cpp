/*
 * Calculates hearts from timestamps instead of a running timer. Hearts holds the rules and works
 * on references, so Strength applies them directly to the player's record and then reports and
 * saves the difference. Prepare must come first, as it fills the hearts of new players; afterwards
 * Count adds what has grown whenever it is called.
 */
#include "parking/player/strength/hearts.h"

#include "framework/modules/game_frame_entry.h"
#include "framework/time/time_module.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/tables/constant_config.h"
#include "parking/player/record/user_data.h"

#include <algorithm>
#include <cmath>

namespace parking {

void Hearts::Return(double now, int period) {
    // Use sets nextAt whenever it takes a heart, so no hearts and no due time together mean a
    // fresh record.
    if (nextAt <= 0 && count == 0) count = most;
    const double away = nextAt > 0 ? std::floor(now - nextAt) : 0;
    if (away < 1) return;
    // The limit is applied before the conversion, so the number fits an int however long the
    // player was away.
    const int grown = int(std::min(std::floor(away / period), double(most)));
    count = std::min(count + grown, most);
    // Keeps the time already waited: with a period of 600 and 1300 seconds away, 100 seconds count
    // towards the next heart, which is due in 500.
    nextAt = count == most ? 0 : now + period - std::fmod(away, period);
}

int Hearts::Grow(double now, int period) {
    int grown = 0;
    nextAt = std::min(nextAt, now + period);  // the clock may have been ahead
    while (nextAt > 0 && nextAt <= now) {
        ++grown;
        // The next time follows from the last due time and not from now, so late calls lose
        // nothing. With 3 hearts, a due time of 1000 and a period of 600, a call at 1700 adds the
        // hearts of 1000 and 1600 and, at 5, stops the clock.
        nextAt = ++count < most ? nextAt + period : 0;
    }
    return grown;
}

bool Hearts::Use(double now, int period) {
    if (count < 1) return false;
    // Only the first missing heart starts the clock. Using another one must not delay the heart
    // that is already growing.
    if (nextAt <= 0) nextAt = now + period;
    --count;
    return true;
}

void Hearts::Add() {
    if (count < most && ++count == most) nextAt = 0;
}

namespace {
double Now() { return double(GameFrameEntry::GetModule<TimeModule>().GetNowTimeLong()); }
int Period() { return ValueOf(Constant::HeartSeconds); }
// The result refers to the fields in the record, so changes to this temporary object persist.
Hearts Own() { return {Player().data.challengeStrength, Player().data.challengeStrengthRefreshTimeTK}; }

/// Saves and reports the change since the count was `before`.
void Settle(int before, std::string_view reason) {
    const int change = Own().count - before;
    if (change == 0) return;
    constexpr int id = GameReports::strengthId, kind = GameReports::strengthKind;
    if (change > 0)
        GameReports::ItemGet(id, kind, change, Own().count, reason);
    else
        GameReports::ItemCost(id, kind, -change, Own().count, reason);
    DataManagerPool::Instance().SaveSoon();
}
}  // namespace

void Strength::Prepare() {
    const int before = Own().count;
    Own().Return(Now(), Period());
    Settle(before, "initAdd");
}

int Strength::Count() {
    const int before = Own().count;
    Own().Grow(Now(), Period());
    Settle(before, "EveryTimer");
    return Own().count;
}

int Strength::SecondsToNext() {
    Count();
    return Own().nextAt > 0 ? std::max(0, int(Own().nextAt - Now())) : 0;
}

bool Strength::Use() {
    // Settles grown hearts first. Otherwise one grown and one used heart would cancel out, and
    // neither would be reported.
    const int before = Count();
    const bool isUsed = Own().Use(Now(), Period());
    Settle(before, "video");
    return isUsed;
}

void Strength::Add() {
    const int before = Count();
    Own().Add();
    Settle(before, "video");
}

}  // namespace parking

/*
 * Provides the current time from one chosen clock, compares dates with it, and animates pop-ups.
 * WallTime() makes the choice on its first call, and both public clock methods build on it, as do
 * the checks of periods through GetCurDataTime().
 */
#include "common/base/utility_ways.h"

#include "engine/core/clock.h"
#include "engine/core/session.h"
#include "framework/settings/global_data.h"
#include "framework/time/fixed_zone_time.h"
#include "framework/time/time_helper.h"
#include "sdk/tools/sdk_tool_manager.h"

#include <optional>

namespace common {

namespace {
constexpr float popSeconds = .2f, popScale = .5f;

/// The clock that was chosen. The clocks may be hours apart, and saved times must not jump between them.
struct GameClock : Single<GameClock> {
    std::optional<bool> isServers;
};

int64_t ServerTime() {
    // 0 stands for no server time.
    return GlobalData::IsReleaseVersion() ? SDKToolManager::Instance().GetServerTimeStaticZeroZone() : 0;
}

/// Milliseconds since 1970 UTC.
int64_t WallTime() {
    std::optional<bool>& isServers = GameClock::Instance().isServers;
    // Until a choice is made, the server is asked. Once the device's clock is chosen, it isn't
    // asked again.
    const int64_t server = isServers.value_or(true) ? ServerTime() : 0;
    if (!isServers) isServers = server > 0;
    return server > 0 ? server : Clock::WallTime();
}
}  // namespace

int64_t UtilityWays::GetCurTimeSpan() { return TimeHelper::ToTimestampLong(FixedZoneTime(WallTime())); }
DateTime UtilityWays::GetCurDataTime() {
    // Shifts the local time by the difference between the clocks: if the server is 5 minutes
    // ahead, 300,000 ms are added.
    return LocalNow() + std::chrono::milliseconds(WallTime() - Clock::WallTime());
}

DateTime UtilityWays::Date(int year, int month, int day, int hour, int minute, int second) {
    using namespace std::chrono;
    const auto date = std::chrono::year(year) / month / day;
    return local_days(date) + hours(hour) + minutes(minute) + seconds(second);
}

int64_t UtilityWays::GetGapTimeSec(DateTime one, DateTime other) {
    // Fractions are cut off, so a gap of 1.9 s counts as 1.
    return std::chrono::duration_cast<std::chrono::seconds>(std::chrono::abs(one - other)).count();
}

UtilityWays::During UtilityWays::CheckCurDayInDuring_newYear(DateTime start, DateTime end) {
    const DateTime now = GetCurDataTime();
    // Both limits belong to the period: a moment equal to `start` or `end` is Running.
    if (end < now) return During::Past;
    return now < start ? During::Ahead : During::Running;
}

UtilityWays::During UtilityWays::CheckCurDaysInDuring(DateTime firstDay, DateTime lastDay) {
    using namespace std::chrono;
    // Extends the period to the last millisecond of its last day: 3 to 5 May runs from 3 May 00:00
    // to 5 May 23:59:59.999.
    return CheckCurDayInDuring_newYear(floor<days>(firstDay), floor<days>(lastDay) + days(1) - milliseconds(1));
}

Tween UtilityWays::UI_scaleShow(Object& obj, Delegate<void()> onComplete, bool useTimeScale) {
    obj.SetActive(true);
    obj.transform.SetScale(popScale);
    // OutBack grows a little beyond full size before it settles at 1.
    const Tween growing = ScaleTo(obj, 1, popSeconds).Eased(Ease::OutBack).Then(std::move(onComplete));
    return useTimeScale ? growing : growing.OnRealTime();
}

}  // namespace common

#pragma once
#include "engine/core/delegate.h"
#include "framework/time/date_time.h"

#include <array>
#include <cstdint>
#include <span>
#include <string>

namespace framework {

/// Converts saved times, and formats dates and the texts of countdowns.
class TimeHelper {
public:
    // ---- saved times

    /// Returns the whole seconds since `epoch`.
    static int ToTimestamp(DateTime date);
    /// Returns the milliseconds since `epoch`.
    static int64_t ToTimestampLong(DateTime date) { return (date - epoch).count(); }
    static DateTime ToDateTime(int64_t milliseconds) { return epoch + std::chrono::milliseconds(milliseconds); }
    static DateTime SecondsToDateTime(int64_t seconds) { return epoch + std::chrono::seconds(seconds); }
    /// Returns a date like "Friday, January 1, 2027".
    static std::string ToDateTimeString(DateTime date);
    /// Returns a date and time like "Friday, January 1, 2027 9:05:00 AM".
    static std::string ToLongTimeString(DateTime date);

    // ---- remaining time, from whole seconds

    static std::string ToHHMMSS(int seconds);    ///< 3725 gives "1:02:05"
    static std::string ToDDHHMMSS(int seconds);  ///< like "1d02h03m", or "02h03m04s" on the last day
    static std::string ToMMSS(std::span<const int> minutesAndSeconds);
    static std::array<int, 4> ToDDHHMMSSByArray(int seconds);  ///< days, hours, minutes, seconds
    static std::string MSecondToString(int milliseconds);      ///< 5042 gives "5.042", 65042 gives "1:05.042"

    // ---- when a notification is due: "2027-01-01 09:00"

    /// Returns the local time after this delay, like "2027-01-01 09:00". Negative values count as 0.
    static std::string ToSDKNotificationData(float days, float hours, float minutes, float seconds);
    /// Returns a time of day that many days from today, like "2027-01-01 09:00".
    static std::string ToSDKNotificationFixedData(int days, int hour, int minute, int second);
    static std::string ToSDKNotificationformat(DateTime date);

    /// Calls the handler after that many seconds of game time, never in the current frame. Does nothing if the owner of
    /// the handler is destroyed or the player leaves the game before.
    static void Delay(float seconds, Delegate<void()> action);
};

}  // namespace framework

#pragma once
#include "framework/time/date_time.h"
#include "parking/parking.h"

#include <optional>
#include <string>

namespace parking {

// Records keep a moment as "12/31/2026 10:05:00 PM".

std::string WriteMoment(DateTime time);
/// Its day; none when the text is no date.
std::optional<std::chrono::year_month_day> ReadDay(const std::string& text);
inline std::chrono::year_month_day Today() {
    return std::chrono::year_month_day(std::chrono::floor<std::chrono::days>(LocalNow()));
}

}  // namespace parking

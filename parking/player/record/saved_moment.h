#pragma once
#include "framework/time/date_time.h"
#include "parking/parking.h"

#include <optional>
#include <string>

namespace parking {

// Dates are saved as text such as "12/31/2026 10:05:00 PM".

std::string WriteMoment(DateTime time);
/// Returns the day of a saved date, or std::nullopt if the text is invalid.
std::optional<std::chrono::year_month_day> ReadDay(const std::string& text);
inline std::chrono::year_month_day Today() {
    return std::chrono::year_month_day(std::chrono::floor<std::chrono::days>(LocalNow()));
}

}  // namespace parking

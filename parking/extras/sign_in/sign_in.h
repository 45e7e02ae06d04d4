#pragma once
#include "engine/core/describe.h"
#include "framework/time/date_time.h"
#include "parking/parking.h"

#include <optional>
#include <string>

namespace parking {

struct SignInConfig {
    int id = 0, rewardNum = 0;
    int UniqueID() const { return id; }
};
DESCRIBE(SignInConfig, id, rewardNum)

/// A gift a day, seven in a row.
class SignIn {
public:
    static constexpr int days = 7;
    static int GiftOf(int day);

    /// None was taken today, and the player has come far enough.
    static bool IsDue();
    /// Pays today's gift and gives its day.
    static int Take();
};
/// "12/31/2026 10:05:00 PM". None when the text is no date.
std::optional<std::chrono::year_month_day> ReadDay(const std::string& text);
std::string WriteMoment(DateTime time);

}  // namespace parking

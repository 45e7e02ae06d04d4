#pragma once
#include "engine/core/describe.h"
#include "parking/parking.h"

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

}  // namespace parking

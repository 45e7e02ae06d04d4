#pragma once
#include "engine/core/describe.h"
#include "parking/parking.h"

namespace parking {

struct SignInConfig {
    int id = 0, rewardNum = 0;
    int UniqueID() const { return id; }
};
DESCRIBE(SignInConfig, id, rewardNum)

/// Daily gifts of gold. After the seventh one they start again from the first.
class SignIn {
public:
    static constexpr int days = 7;
    static int GiftOf(int day);

    /// Whether no gift was taken today and the player has reached the required level.
    static bool IsDue();
    /// Pays today's gift and returns its number, from 1 to 7.
    static int Take();
};

}  // namespace parking

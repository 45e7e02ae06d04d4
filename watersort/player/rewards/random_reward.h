#pragma once
#include "watersort/player/rewards/award_config.h"

#include <span>
#include <vector>

namespace watersort {

/// A reward that was drawn. Its exact amount is chosen when it is paid.
struct RewardRange {
    ItemType type = ItemType::Coin;
    int least = 0, most = 0;

    int Amount() const;
};

/// Draws `count` rewards from a row of NormalAwardConfig, independently of each other. Props that the player hasn't
/// unlocked yet are left out. If nothing is left, the player gets coins.
std::vector<RewardRange> InitRandomReward(int award, bool isForVideo, int count);
/// Draws `count` rewards from a random row of NormalAwardConfig. `awards` contains the ids of the possible rows.
std::vector<RewardRange> InitRandomReward(std::span<const int> awards, bool isForVideo, int count);

}  // namespace watersort

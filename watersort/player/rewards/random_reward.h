#pragma once
#include "watersort/player/rewards/award_config.h"

#include <span>
#include <vector>

namespace watersort {

/// Something that was drawn; how much of it is decided when it is handed out.
struct RewardRange {
    ItemType type = ItemType::Coin;
    int least = 0, most = 0;

    int Amount() const;
};

/// Draws so many rewards from a row of NormalAwardConfig, each by itself. Props that the player hasn't met yet are left
/// out; with none left it is coins.
std::vector<RewardRange> InitRandomReward(int award, bool isForVideo, int count);
/// From any of these rows.
std::vector<RewardRange> InitRandomReward(std::span<const int> awards, bool isForVideo, int count);

}  // namespace watersort

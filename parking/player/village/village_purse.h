#pragma once
#include "parking/player/village/village_record.h"

namespace parking {

struct PlayerData {
    int exitTime = 0;                    ///< time up to which the village was updated, in seconds
    bool shake = false;                  ///< not used: all games share one switch for vibration
    int getMoney = 0, consumeMoney = 0;  ///< total gold that the village has earned and spent
};
DESCRIBE(PlayerData, exitTime, shake, getMoney, consumeMoney)

/// Earns and spends the player's gold for the village, and counts the totals.
class PlayerDataManager : public VillageRecord<PlayerData> {
public:
    PlayerDataManager() : VillageRecord("PlayerDataManager") {}

    void Earn(int gold);
    /// Takes gold from the player. Returns false and changes nothing if they have too little.
    bool Spend(int gold);

    /// Rounds an amount of gold down to the next step that is reported to the statistics, such as 100 or 200. Returns 0
    /// below the first step.
    static int StepOf(int gold);
};

inline PlayerDataManager& VillagePurse() { return DataManagerPool::Of<PlayerDataManager>(); }

}  // namespace parking

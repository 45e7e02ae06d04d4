#pragma once
#include "parking/player/village/village_record.h"

namespace parking {

struct PlayerData {
    int exitTime = 0;                    ///< the village has lived up to this second
    bool shake = false;                  ///< of the first editions: today one switch serves all games
    int getMoney = 0, consumeMoney = 0;  ///< gold that the village has brought and taken in all
};
DESCRIBE(PlayerData, exitTime, shake, getMoney, consumeMoney)

/// The village pays from the player's purse, and counts what comes and goes.
class PlayerDataManager : public VillageRecord<PlayerData> {
public:
    PlayerDataManager() : VillageRecord("PlayerDataManager") {}

    void Earn(int gold);
    /// False, and nothing changes, when there isn't enough.
    bool Spend(int gold);

    /// The statistics count players by the highest step that their gold has reached; 0 below the first one.
    static int StepOf(int gold);
};

inline PlayerDataManager& VillagePurse() { return DataManagerPool::Of<PlayerDataManager>(); }

}  // namespace parking

#pragma once
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "parking/parking.h"

#include <string>

namespace parking {

/// The player's gold, skins, hearts and daily gifts.
struct UserData {
    int gold = 0;
    int realPymConfigId = 1;  ///< number of the next level, up to 9999
    bool isUnlockKelp = false, isUnlockNpym = false;
    int SignInDay = 0;        ///< number of daily gifts taken from the current seven
    std::string SignDataStr;  ///< date and time of the last daily gift
    int carSkin = 1012, trailSkin = 2000, env_Skin = 3000, npc_Skin = 4000;
    int challengeStrength = 0;
    double challengeStrengthRefreshTimeTK = 0;  ///< time of the next heart, in seconds; 0: no heart is missing
    int tryOut_tryOutBefore = 0;                ///< courtyard skin that was in use before one was lent
    int tryOut_envSkin = 0;                     ///< 1 while a courtyard is lent
    int tryOut_giveUpTimes = 0, tryOut_times = 0, tryOut_passLevelTimes = 20, tryOut_displayLastTime = 0;
    int hasMultipleGuided = 0;
};
DESCRIBE(UserData, gold, realPymConfigId, isUnlockKelp, isUnlockNpym, SignInDay, SignDataStr, carSkin, trailSkin,
         env_Skin, npc_Skin, challengeStrength, challengeStrengthRefreshTimeTK, tryOut_tryOutBefore, tryOut_envSkin,
         tryOut_giveUpTimes, tryOut_times, tryOut_passLevelTimes, tryOut_displayLastTime, hasMultipleGuided)

/// Manages the player's record, which includes the gold:
///
///     Player().AddGold(50, "SignIn");
///     if (Player().SpendGold(price, "buy_skin")) ...
class UserDataManager : public RecordManager<UserData> {
public:
    UserDataManager() : RecordManager("UserDataManager") {}
    static UserDataManager& Instance() { return DataManagerPool::Of<UserDataManager>(); }

    void UpdateDataCallBack(const std::string& text) override;

    int GetGold() const { return data.gold; }
    void AddGold(int amount, std::string_view reason);
    /// Takes gold from the player. Returns false and changes nothing if they have too little. `reason` is for the
    /// statistics.
    bool SpendGold(int amount, std::string_view reason);
    /// Updates everything that displays the gold. Also called at the start, once the other managers exist.
    void ShowGold() const;
    /// Called when the player has got gold, with the added amount.
    Handlers<int> onGoldAdded;

private:
    /// Changes the gold in this record, so that it is saved together with what was bought, and copies it to the value
    /// that all games share.
    void SetGold(int gold);
};

inline UserDataManager& Player() { return UserDataManager::Instance(); }

}  // namespace parking

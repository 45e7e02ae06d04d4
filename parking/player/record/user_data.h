#pragma once
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "parking/parking.h"

#include <string>

namespace parking {

/// What the player has and wears.
struct UserData {
    int gold = 0;
    int realPymConfigId = 1;  ///< levels won
    bool isUnlockKelp = false, isUnlockNpym = false;
    int SignInDay = 0;        ///< gifts taken of the present seven
    std::string SignDataStr;  ///< when the last one was taken
    int carSkin = 1012, trailSkin = 2000, env_Skin = 3000, npc_Skin = 4000;
    int challengeStrength = 0;
    double challengeStrengthRefreshTimeTK = 0;  ///< when the next heart comes, in seconds; 0: all are there
    int tryOut_tryOutBefore = 0;                ///< the courtyard in use before one was lent
    int tryOut_envSkin = 0;                     ///< 1 while one is lent
    int tryOut_giveUpTimes = 0, tryOut_times = 0, tryOut_passLevelTimes = 20, tryOut_displayLastTime = 0;
    int hasMultipleGuided = 0;
};
DESCRIBE(UserData, gold, realPymConfigId, isUnlockKelp, isUnlockNpym, SignInDay, SignDataStr, carSkin, trailSkin,
         env_Skin, npc_Skin, challengeStrength, challengeStrengthRefreshTimeTK, tryOut_tryOutBefore, tryOut_envSkin,
         tryOut_giveUpTimes, tryOut_times, tryOut_passLevelTimes, tryOut_displayLastTime, hasMultipleGuided)

/// The player's record, and his purse:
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
    /// False, and nothing changes, when there isn't enough.
    bool SpendGold(int amount, std::string_view reason);
    /// Tells every counter. Once more when the other managers are there.
    void ShowGold() const;
    /// So much was added.
    Handlers<int> onGoldAdded;

private:
    /// The record is the purse: it is saved with what was bought. What all games see follows it.
    void SetGold(int gold);
};

inline UserDataManager& Player() { return UserDataManager::Instance(); }

}  // namespace parking

#pragma once
#include "engine/core/describe.h"
#include "watersort/watersort.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// The player's progress on the numbered path, as it is saved.
struct LevelData {
    int curleveIndex = 0;
    int curMaxLevelIndex = 0;
    int coinNum = 0;
    int savePortCoin = 0;
    bool isFirstEnterGame = false;
    bool isUnlockSavePort = false;
    bool isOncePassLv = false;     ///< the current level has not been restarted
    std::vector<int> oncePassLvs;  ///< levels won at the first try
    bool isHaveShowOncePassPop = false;
    int64_t SavePortShakeStartTimeSpan = 0;
    std::vector<int> ReplayAddCupLevels;  ///< levels replayed with an extra tube
    bool isOpenQuickPassLv = false;
    bool isAlreadyUnlockPassLv = false;
    bool isFirstUnlockQucikPass = false;
    bool isComQucikPassGuide = false;
    std::vector<std::string> restartNumRecod;  ///< how often levels were restarted, each as "level_count"
    bool isHaveShowStickModel = false;
    int curShinmingLevelGap = 0;
    bool isAlreadyShinming = false;

    bool operator==(const LevelData&) const = default;
};
DESCRIBE(LevelData, curleveIndex, curMaxLevelIndex, coinNum, savePortCoin, isFirstEnterGame, isUnlockSavePort,
         isOncePassLv, oncePassLvs, isHaveShowOncePassPop, SavePortShakeStartTimeSpan, ReplayAddCupLevels,
         isOpenQuickPassLv, isAlreadyUnlockPassLv, isFirstUnlockQucikPass, isComQucikPassGuide, restartNumRecod,
         isHaveShowStickModel, curShinmingLevelGap, isAlreadyShinming)

/// Returns the saved progress, or that of a new player if there is none. Also reads saves of the first versions.
/// Players without coins get the initial number again.
LevelData ReadLevelData(std::string_view text, int initCoinNum);

}  // namespace watersort

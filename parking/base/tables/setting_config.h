#pragma once
#include "common/widgets/single_class.h"
#include "engine/core/describe.h"
#include "parking/parking.h"

namespace parking {

/// The values of the whole game. What each of them means stands beside the table.
struct SettingConfig {
    int EvaluateLevel = 0, InterstLevel = 0, BannerLevel = 0, SignLevel = 0, KelpUnlockLevelCon = 0;
    int tryOut_giveUpTimes = 0, tryOut_passLevelNum = 0, tryOut_totalTimes = 0;
};
DESCRIBE(SettingConfig, EvaluateLevel, InterstLevel, BannerLevel, SignLevel, KelpUnlockLevelCon, tryOut_giveUpTimes,
         tryOut_passLevelNum, tryOut_totalTimes)

inline SettingConfig& Setting() {
    struct Kept : SingleClass<Kept> {
        SettingConfig setting;
    };
    return Kept::Instance().setting;
}

}  // namespace parking

/*
 * Keeps the settings of the game in a single record. Setting() returns it by reference, so its
 * callers share the same values.
 */
#pragma once
#include "common/tables/record.h"
#include "engine/core/describe.h"
#include "parking/parking.h"

namespace parking {

/// Settings of the whole game. content/parking/tables/README.md explains each of them.
struct SettingConfig {
    int EvaluateLevel = 0, InterstLevel = 0, BannerLevel = 0, SignLevel = 0, KelpUnlockLevelCon = 0;
    int tryOut_giveUpTimes = 0, tryOut_passLevelNum = 0, tryOut_totalTimes = 0;

    // ---- the village

    int productTime = 1, decorateWindowRefreshTime = 1;
    int BuffProductX = 0, BuffProductZ = 0, GainVideoClickMax = 0, GainVideoClickCD = 0, GainAdditionBuffKeepTime = 0;
    int BuffCDX = 0, BuffCDZ = 0, CoolingVideoClickMax = 0, CoolingVideoClickCD = 0, CoolingReduceBuffKeepTime = 0;
    int GoldAddX = 0, GoldAddY = 0, GoldAddVideoClickMax = 0, GoldAddVideoClickCD = 0;
    // The last two start at 1 instead of 0, like productTime and decorateWindowRefreshTime, so
    // their readers don't meet a zero before a value is set.
    int CurrentOutPutSpeed = 0, BuffEffectCD = 1, GuideContextInterval = 1;
    // In seconds. TipTextUI uses the first for fading and moving its lines, and the second for how
    // long a line stays: with 0.2 and 1.5, a line starts to fade out after 1.7 s.
    double TipUIAnimaInTime = 0, TipUIAnimaStayTime = 0;
};
// Repeats the names of the fields above, so a new field must be added in both places.
DESCRIBE(SettingConfig, EvaluateLevel, InterstLevel, BannerLevel, SignLevel, KelpUnlockLevelCon, tryOut_giveUpTimes,
         tryOut_passLevelNum, tryOut_totalTimes, productTime, decorateWindowRefreshTime, BuffProductX, BuffProductZ,
         GainVideoClickMax, GainVideoClickCD, GainAdditionBuffKeepTime, BuffCDX, BuffCDZ, CoolingVideoClickMax,
         CoolingVideoClickCD, CoolingReduceBuffKeepTime, GoldAddX, GoldAddY, GoldAddVideoClickMax, GoldAddVideoClickCD,
         CurrentOutPutSpeed, BuffEffectCD, GuideContextInterval, TipUIAnimaInTime, TipUIAnimaStayTime)

inline SettingConfig& Setting() { return RecordOf<SettingConfig>(); }

}  // namespace parking

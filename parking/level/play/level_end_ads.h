#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "engine/core/task.h"
#include "parking/base/tables/process_control.h"
#include "parking/parking.h"

namespace parking {

/// The rules for ads after a level, on plain numbers.
struct LevelEndAds {
    int endings = 0;         ///< number of levels that have ended since the last ad
    bool hadFirst = false;   ///< whether the ad at a fixed level was shown
    float quietSeconds = 0;  ///< seconds without ads after a rewarded video

    /// Counts the end of a level. Returns true if an ad is due. `level` is the next level.
    bool IsDue(CountryGroup group, int level, int firstLevel);
    void OnVideo(CountryGroup group);
};

/// Shows ads after levels by these rules.
class LevelEndAdsControl : public SingleClass<LevelEndAdsControl> {
public:
    LevelEndAdsControl();
    void OnLevelEnd() { ShowIfDue(); }
    void OnChallengeEnd();
    /// Shows an ad after a restart if one is due. Then the yard waits until the player is back.
    void OnRestart() { tasks.Run(&LevelEndAdsControl::AfterRestart, this); }

private:
    bool ShowIfDue();
    Task<> AfterRestart();
    void OnVideo(const Args*);
    Task<> CountDown();
    LevelEndAds rule;
    TaskScope tasks, quiet;
};

}  // namespace parking

#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "engine/core/task.h"
#include "parking/base/tables/process_control.h"
#include "parking/parking.h"

namespace parking {

/// Decides whether an ad is shown after a level.
struct LevelEndAds {
    int endings = 0;         ///< number of levels that have ended since the last ad
    bool hadFirst = false;   ///< whether the first ad was shown, which comes at a fixed level
    float quietSeconds = 0;  ///< seconds without ads after a rewarded video

    /// Counts the end of a level. Returns true if an ad is due. `level` is the next level; in most countries ads begin
    /// when it is above `firstLevel`.
    bool IsDue(CountryGroup group, int level, int firstLevel);
    void OnVideo(CountryGroup group);
};

/// Shows ads when a level or challenge ends or a level is restarted.
class LevelEndAdsControl : public SingleClass<LevelEndAdsControl> {
public:
    LevelEndAdsControl();
    void OnLevelEnd() { ShowIfDue(); }
    void OnChallengeEnd();
    /// Shows an ad after a restart if one is due. The yard is then paused until the player taps.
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

#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "engine/core/task.h"
#include "parking/base/tables/process_control.h"
#include "parking/parking.h"

namespace parking {

/// When an ad may follow the end of a level: a rule on plain numbers.
struct LevelEndAds {
    int endings = 0;         ///< since the last ad
    bool hadFirst = false;   ///< the one that comes at a fixed level
    float quietSeconds = 0;  ///< after a rewarded video

    /// `level` is the one that comes next.
    bool IsDue(CountryGroup group, int level, int firstLevel);
    void OnVideo(CountryGroup group);
};

/// The same for this player.
class LevelEndAdsControl : public SingleClass<LevelEndAdsControl> {
public:
    LevelEndAdsControl();
    void OnLevelEnd() { ShowIfDue(); }
    void OnChallengeEnd();
    /// After it the yard waits until the player is back.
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

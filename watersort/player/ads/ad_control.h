#pragma once
#include "framework/controllers/control_base.h"
#include "watersort/player/ads/ad_manager.h"
#include "watersort/player/ads/insert_rules.h"

#include <string>

namespace watersort {

/// Decides when ads are shown, by the rules in insert_rules.h.
class AdControl : public ControlBase<AdControl>, public IControl {
public:
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override;
    void OnDispose() override;

    // ---- interstitials: each function is called after something has happened, and may then show an ad

    /// Called when a level has ended or is restarted. With `skipsLevelEnd` only the ad for restarts can be shown.
    void ShowInsertAD(bool isRestart = false, bool skipsLevelEnd = false);
    /// Called when a tube was completed and the level continues.
    void ShowCupComInsertADByTime();
    /// Called when a pour has ended and nothing moves on the board.
    void ShowMvxTimingInsertControlInsertAD();
    /// Called when a tube was completed in an endless run, with the number of its completed tubes.
    void ShowMvxEndlessInsertInsertAD(int tubesInRun);

    // The interstitial for completed tubes comes with a gift. A bar in the level can show how many tubes are still
    // needed.

    /// Called when a level is started or restarted.
    void CountLevelStart();
    /// Called when the number of completed tubes has changed. `needed` is the number that wins the level.
    void CheckShowMvxGamingInsertControlInsertAD(int completed, int needed);
    /// Called when a completed tube has played its effect.
    void ShowMvxGamingInsertControlInsertAD();
    bool CheckIsShowPro() const;

    const LevelEndInsert& LevelEnd() const { return levelEnd; }
    const CompletedTubesInsert& CompletedTubes() const { return completedTubes; }
    /// For testers: applies a value of the online parameter for completed tubes.
    void SetMvxGamingInsertControlInsertADValue_GM(const std::string& value);

    // ---- other requests

    /// Whether the player should be asked for a rating after the current level.
    bool IsEvaluateLevel() const;
    /// Asks the player for a rating. Returns false if it isn't time for that.
    bool ShowEvaluate() const;

private:
    AdContext Context() const;
    /// Whether no ad can be shown at the moment.
    bool IsSuppressed() const;
    void ShowLevelEndInsert();

    TimedInsert timed;
    LevelEndInsert levelEnd;
    CompletedTubesInsert completedTubes;
    StepsInsert steps;
    EndlessInsert endless;
    int insertAdShowLevel = 0, evaluateShowLevel = 0;

    Ref<ADManager> adManager;
    int neededTubes = 0;
    int mostTubes = 0;       ///< the most tubes completed in this level, even if some were undone since
    bool isGiftDue = false;  ///< the last completed tube has earned the gift
};

}  // namespace watersort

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

    /// Shows an interstitial if one is due. Called when a level has ended or is restarted. With `skipsLevelEnd`, only
    /// the ad for restarts can be shown.
    void ShowInsertAD(bool isRestart = false, bool skipsLevelEnd = false);
    /// Shows an interstitial if the last one was long enough ago. Called when a tube was completed and the level
    /// continues.
    void ShowCupComInsertADByTime();
    /// Shows an interstitial if the player has made enough pours since the last one. Called when a pour has ended and
    /// nothing moves on the board.
    void ShowMvxTimingInsertControlInsertAD();
    /// Counts a completed tube of an endless run, and opens the gift with an ad if it is due. `tubesInRun` is the
    /// number of tubes completed in this run.
    void ShowMvxEndlessInsertInsertAD(int tubesInRun);

    // The interstitial for completed tubes comes with a gift. A bar in the level can show how many tubes are still
    // needed.

    /// Counts a level start, for the ads that appear after a number of them. Called when a level is started or
    /// restarted.
    void CountLevelStart();
    /// Checks whether the player has just completed enough tubes for the gift. `needed` is the number of tubes that
    /// wins the level.
    void CheckShowMvxGamingInsertControlInsertAD(int completed, int needed);
    /// Opens the gift for completed tubes if the player has earned it. Called when a completed tube has played its
    /// effect.
    void ShowMvxGamingInsertControlInsertAD();
    bool CheckIsShowPro() const;

    const LevelEndInsert& LevelEnd() const { return levelEnd; }
    const CompletedTubesInsert& CompletedTubes() const { return completedTubes; }
    /// For testers: replaces the rules of the gift for completed tubes, in the format of their online parameter.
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

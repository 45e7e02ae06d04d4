#pragma once
#include "framework/controllers/control_base.h"
#include "watersort/player/ads/ad_manager.h"
#include "watersort/player/ads/insert_rules.h"

#include <string>

namespace watersort {

/// Decides when ads come. The rules themselves are in insert_rules.h.
class AdControl : public ControlBase<AdControl>, public IControl {
public:
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override;
    void OnDispose() override;

    // ---- interstitials: each call says that something has happened, after which one may come

    /// A level has ended, or was started anew. With `skipsLevelEnd` only the one of restarts may come.
    void ShowInsertAD(bool isRestart = false, bool skipsLevelEnd = false);
    /// A tube was completed, and the level goes on.
    void ShowCupComInsertADByTime();
    /// A pour was made and the board is at rest.
    void ShowMvxTimingInsertControlInsertAD();
    /// The endless run has one more completed tube: so many by now.
    void ShowMvxEndlessInsertInsertAD(int tubesInRun);

    // The one for completed tubes comes with a gift, towards which a bar in the level may lead.

    /// A level of the normal mode was started, also anew.
    void CountLevelStart();
    /// So many tubes of the level are completed, of those that it has.
    void CheckShowMvxGamingInsertControlInsertAD(int completed, int needed);
    /// A tube has played its completion.
    void ShowMvxGamingInsertControlInsertAD();
    bool CheckIsShowPro() const;

    const LevelEndInsert& LevelEnd() const { return levelEnd; }
    const CompletedTubesInsert& CompletedTubes() const { return completedTubes; }
    /// Tries a value of its online parameter.
    void SetMvxGamingInsertControlInsertADValue_GM(const std::string& value);

    // ---- other requests

    /// The player is to be asked for a rating after the level in play.
    bool IsEvaluateLevel() const;
    /// False when it isn't time for it.
    bool ShowEvaluate() const;

private:
    InsertFacts Facts() const;
    /// No ad may come at the moment.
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
    int mostTubes = 0;       ///< completed in this level, whatever was taken back since
    bool isGiftDue = false;  ///< the tubes for it were just completed
};

}  // namespace watersort

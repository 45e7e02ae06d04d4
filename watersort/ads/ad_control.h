#pragma once
#include "framework/controllers/control_base.h"
#include "sdk/report/event_record.h"
#include "watersort/ads/activity_names.h"
#include "watersort/ads/ad_manager.h"
#include "watersort/ads/insert_rules.h"
#include "watersort/props/item_config.h"

#include <string>

namespace watersort {

/// Decides when ads come, and tells the statistics what happens in levels and activities. The rules themselves are in
/// insert_rules.h.
class AdControl : public ControlBase<AdControl>, public IControl {
public:
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override;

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

    /// The player has come far enough for one.
    bool HasBanner() const;
    void ShowBanner() const;
    void HideBanner() const;
    /// The player is to be asked for a rating after the level in play.
    bool IsEvaluateLevel() const;
    /// False when it isn't time for it.
    bool ShowEvaluate() const;

    // ---- reports: the level in play

    void ReportStartLeve();
    void ReportLevelSucceed();
    void ReportLevelFail();
    void ReportLevelRelive();
    /// The whole game stands still until it is continued.
    void ReportLevelPause();
    void ReportLevelContinue();
    /// The level is left out of a pause.
    void ReportGameQuit();

    /// Of coins only.
    void ReportItemGet(ItemType type, int amount, int balance);
    void ReportItemCost(ItemType type, int amount, int balance);

    // ---- reports: activities

    /// From one level to another.
    void ReportActivityStart(ActivityLevelType type, int firstLevel, int lastLevel);
    void ReportActivityReset(ActivityLevelType type, int param1, int param2);
    void ReportActivityWarmUp(ActivityLevelType type);
    void ReportAcitivityEnter(ActivityLevelType type);
    void ReportActivityUnlock(ActivityLevelType type);
    void ReportActivityCom(ActivityLevelType type);
    /// Festivals say which of their levels it was.
    void ReportActivitySuc(ActivityLevelType type, int level = 0);
    void ReportActivityFail(ActivityLevelType type, int level = 0);
    void ReportActivityReward(ActivityLevelType type, int value);

private:
    InsertFacts Facts() const;
    /// No ad may come at the moment.
    bool IsSuppressed() const;
    void ShowLevelEndInsert();

    EventRecord& Record(const EventSchema& event) const;
    EventRecord& LevelRecord(const EventSchema& event) const;
    EventRecord& ActivityRecord(const EventSchema& event, ActivityLevelType type) const;
    void ReportActivity(const EventSchema& event, ActivityLevelType type, int level = 0) const;
    void ReportItem(const EventSchema& event, ItemType type, int amount, int balance) const;

    TimedInsert timed;
    LevelEndInsert levelEnd;
    CompletedTubesInsert completedTubes;
    StepsInsert steps;
    EndlessInsert endless;
    int insertAdShowLevel = 0, evaluateShowLevel = 0, bannerShowLevel = 0;

    Ref<ADManager> adManager;
    int neededTubes = 0;
    bool isGiftDue = false;   ///< the completed tubes are reached
    bool isGiftOver = false;  ///< it has come in this level, or was let go
};

}  // namespace watersort

#pragma once
#include "watersort/player/items/item_changes.h"
#include "watersort/player/levels/activity_names.h"
#include "watersort/player/skins/skin_config.h"

namespace watersort {

/// Reports to the statistics what happens in levels and activities.
struct GameReports {
    // ---- the level in play

    static void ReportStartLeve();
    static void ReportLevelSucceed();
    static void ReportLevelFail();
    static void ReportLevelRelive();
    /// Reports that the player leaves a paused level. Does nothing if the game is not paused.
    static void ReportGameQuit();

    /// Reports that items were won or spent, together with the current level.
    static void ReportItem(const ItemChange& change);
    static void ReportWonSkin(const NewSkinConfig& skin);
    static void ReportUsedSkin(const NewSkinConfig& skin);

    // ---- activities

    /// Reports the start of an activity, with its first and last level.
    static void ReportActivityStart(ActivityLevelType type, int firstLevel, int lastLevel);
    static void ReportActivityReset(ActivityLevelType type, int param1, int param2);
    static void ReportActivityWarmUp(ActivityLevelType type);
    static void ReportAcitivityEnter(ActivityLevelType type);
    static void ReportActivityUnlock(ActivityLevelType type);
    static void ReportActivityCom(ActivityLevelType type);
    /// Reports that the player has succeeded in an activity. `level` is the level of the festival, or 0 for all other
    /// activities.
    static void ReportActivitySuc(ActivityLevelType type, int level = 0);
    static void ReportActivityFail(ActivityLevelType type, int level = 0);
    static void ReportActivityReward(ActivityLevelType type, int value);
};

}  // namespace watersort

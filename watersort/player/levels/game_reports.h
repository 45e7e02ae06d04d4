#pragma once
#include "watersort/player/items/item_changes.h"
#include "watersort/player/levels/activity_names.h"
#include "watersort/player/skins/skin_config.h"

namespace watersort {

/// Tells the statistics what happens in levels and activities.
struct GameReports {
    // ---- the level in play

    static void ReportStartLeve();
    static void ReportLevelSucceed();
    static void ReportLevelFail();
    static void ReportLevelRelive();
    /// The level is left out of a pause.
    static void ReportGameQuit();

    /// In the level in which it came or went.
    static void ReportItem(const ItemChange& change);
    static void ReportWonSkin(const NewSkinConfig& skin);
    static void ReportUsedSkin(const NewSkinConfig& skin);

    // ---- activities

    /// From one level to another.
    static void ReportActivityStart(ActivityLevelType type, int firstLevel, int lastLevel);
    static void ReportActivityReset(ActivityLevelType type, int param1, int param2);
    static void ReportActivityWarmUp(ActivityLevelType type);
    static void ReportAcitivityEnter(ActivityLevelType type);
    static void ReportActivityUnlock(ActivityLevelType type);
    static void ReportActivityCom(ActivityLevelType type);
    /// Festivals say which of their levels it was.
    static void ReportActivitySuc(ActivityLevelType type, int level = 0);
    static void ReportActivityFail(ActivityLevelType type, int level = 0);
    static void ReportActivityReward(ActivityLevelType type, int value);
};

}  // namespace watersort

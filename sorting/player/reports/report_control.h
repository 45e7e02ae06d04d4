#pragma once
#include "sorting/sorting.h"

namespace sorting {

/// Sends the events of this game to the statistics. Every record contains the current level.
struct ReportControl {
    static constexpr int coins = 2001, tidying = 3001, storageBox = 3002;

    static void Report_game_start();
    static void Report_game_complete();
    /// Reports that the player has used a tool: `tidying`, `storageBox`, or 0 for taking things out.
    static void Report_item_use(int item);
    static void Report_item_get(int item);
    static void Report_item_cost(int item);
    /// Reports that the player has opened the list of skins, but only the first time.
    static void Report_archive_enter();
};

}  // namespace sorting

#pragma once
#include "sorting/sorting.h"

namespace sorting {

/// What the statistics hear of this game. Every record names the present level.
struct ReportControl {
    static constexpr int coins = 2001, tidying = 3001, storageBox = 3002;

    static void Report_game_start();
    static void Report_game_complete();
    /// A tool; 0 for taking things out, which has no number.
    static void Report_item_use(int item);
    static void Report_item_get(int item);
    static void Report_item_cost(int item);
    /// The list of looks was opened for the first time.
    static void Report_archive_enter();
};

}  // namespace sorting

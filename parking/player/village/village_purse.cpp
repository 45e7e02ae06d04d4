/*
 * Passes the village's gold to and from the player's account and keeps running totals, reporting
 * the step that each total has reached.
 */
#include "parking/player/village/village_purse.h"

#include "parking/base/reports/game_reports.h"
#include "parking/player/record/user_data.h"

#include <algorithm>

namespace parking {

namespace {

// Must stay in ascending order, because StepOf does a binary search.
constexpr int goldSteps[] = {100,  200,  300,  500,  1000,  2000,  3000,  4000,  5000,
                             6000, 7000, 8000, 9000, 10000, 15000, 20000, 25000, 30000};

void ReportSum(const char* name, int sum) {
    if (const int step = PlayerDataManager::StepOf(sum)) GameReports::Once(name, step);
}

}  // namespace

int PlayerDataManager::StepOf(int gold) {
    // Finds the first step above the amount and goes back one: 250 gives 200, 99 gives 0, and
    // 50000 gives the last step, 30000.
    const auto above = std::ranges::upper_bound(goldSteps, gold);
    return above == std::begin(goldSteps) ? 0 : *std::prev(above);
}

void PlayerDataManager::Earn(int gold) {
    Player().AddGold(gold, "citycoin");
    data.getMoney += gold;
    ReportSum("Day0_Gold_SumGet_1_", data.getMoney);
}

bool PlayerDataManager::Spend(int gold) {
    if (gold == 0) return true;
    if (!Player().SpendGold(gold, "citycoin")) return false;
    // Counted only after the player has paid, so refused purchases don't raise the total.
    data.consumeMoney += gold;
    ReportSum("Day0_Gold_SumCost_1_", data.consumeMoney);
    return true;
}

}  // namespace parking

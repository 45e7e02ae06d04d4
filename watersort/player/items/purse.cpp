#include "watersort/player/items/purse.h"

#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/tasks/task_control.h"

namespace watersort {

namespace {
int& Coins() { return LevelControl::Instance().Data().coinNum; }
}  // namespace

int Purse::CurCoinNum() { return Coins(); }

void Purse::AddCoin(int amount) {
    Coins() += amount;
    TaskControl::Instance().AddCount(TaskType::GetCoinTask, amount);
    GameReports::ReportItemGet(ItemType::Coin, amount, Coins());
}

bool Purse::UseCoin(int amount) {
    if (Coins() < amount) return false;
    Coins() -= amount;
    GameReports::ReportItemCost(ItemType::Coin, amount, Coins());
    return true;
}

}  // namespace watersort

/*
 * Reads and changes the coin number in the saved progress, and tells the listeners of ItemChanges
 * after each change.
 */
#include "watersort/player/items/purse.h"

#include "common/items/stock.h"
#include "watersort/player/items/item_changes.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/progress/level_manager.h"

namespace watersort {

namespace {
int& Coins() { return SavedProgress().coinNum; }
}  // namespace

int Purse::CurCoinNum() { return Coins(); }

void Purse::AddCoin(int amount) {
    Coins() = ClampedSum(Coins(), amount);
    ItemChanges::Instance().onChange({ItemType::Coin, amount, Coins()});
}

bool Purse::UseCoin(int amount) {
    if (Coins() < amount) return false;
    Coins() -= amount;
    // The amount is negated because listeners recognise spending by its sign: using 30 of 100
    // coins sends -30 with 70 left.
    ItemChanges::Instance().onChange({ItemType::Coin, -amount, Coins()});
    return true;
}

}  // namespace watersort

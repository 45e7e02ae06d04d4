/*
 * Holds a single offer, which a new one replaces; coins and video both end in Give.
 */
#include "watersort/home/retries/second_chance.h"

#include "watersort/player/items/purse.h"

namespace watersort {

void SecondChance::Offer(int newPrice, Delegate<void()> newHelp) {
    price = newPrice;
    help = std::move(newHelp);
    isOffered = true;
}

bool SecondChance::CanAfford() const { return Purse::CurCoinNum() >= price; }

// Checks the offer first, so that no coins are taken for help that is gone.
bool SecondChance::Buy() { return isOffered && Purse::UseCoin(price) && Give(); }

void SecondChance::OnVideo(bool isWatched) {
    if (isWatched) Give();
}

bool SecondChance::Give() {
    if (!std::exchange(isOffered, false)) return false;
    help();
    return true;
}

}  // namespace watersort

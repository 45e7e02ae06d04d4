#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The player's coins.
struct Purse {
    static int CurCoinNum();
    /// Adds coins to those of the player, and counts them for the player's tasks.
    static void AddCoin(int amount);
    /// Spends coins. Returns false and changes nothing if the player has too few.
    static bool UseCoin(int amount);
};

}  // namespace watersort

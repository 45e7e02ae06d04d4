#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The player's coins.
struct Purse {
    static int CurCoinNum();
    /// Also counts towards the player's tasks.
    static void AddCoin(int amount);
    /// Returns false and changes nothing if the player has fewer coins.
    static bool UseCoin(int amount);
};

}  // namespace watersort

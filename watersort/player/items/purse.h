#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The player's coins.
struct Purse {
    static int CurCoinNum();
    /// The long goals of the game count them too.
    static void AddCoin(int amount);
    /// False when there aren't that many: then nothing changes.
    static bool UseCoin(int amount);
};

}  // namespace watersort

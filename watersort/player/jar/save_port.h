#pragma once
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// The jar at home: every new level puts some coins into it, until it is full.
struct SavePort {
    static int CurSavePortCoinNum();
    /// True when it is full now.
    static bool AddSavePortCoin(int amount);
    static bool SavePortIsFill();
    static std::string_view Picture();
    /// All that is in it goes to the player's coins. Tells how many that were.
    static int Empty();

    /// The player has one.
    static bool IsUnlockSavePort();
    static void Unlock();
    /// Who has come far enough for it is told at home.
    static void CheckUnlockSavePort();
};

}  // namespace watersort

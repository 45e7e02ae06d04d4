#pragma once
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// The coin jar at home. Every new level adds some coins, until the jar is full.
struct SavePort {
    static int CurSavePortCoinNum();
    /// Returns whether the jar is full afterwards.
    static bool AddSavePortCoin(int amount);
    static bool SavePortIsFill();
    static std::string_view Picture();
    /// Moves all coins from the jar to the player's coins. Returns their number.
    static int Empty();

    /// Returns whether the player has a jar.
    static bool IsUnlockSavePort();
    static void Unlock();
    /// Announces the jar at home once the player has passed its unlock level.
    static void CheckUnlockSavePort();
};

}  // namespace watersort

#pragma once
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// The coin jar at home. Every new level adds some coins, until the jar is full.
struct SavePort {
    static int CurSavePortCoinNum();
    /// Adds coins to the jar until it is full. Returns whether it is full.
    static bool AddSavePortCoin(int amount);
    static bool SavePortIsFill();
    static std::string_view Picture();
    /// Moves all coins from the jar to the player's coins. Returns their number.
    static int Empty();

    /// Returns whether the player has unlocked the jar.
    static bool IsUnlockSavePort();
    static void Unlock();
    /// Opens the announcement of the jar at home, once the player has passed the level that unlocks it.
    static void CheckUnlockSavePort();
};

}  // namespace watersort

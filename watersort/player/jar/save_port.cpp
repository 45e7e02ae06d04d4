/*
 * Fills and empties the coin jar, whose coins and unlock flag are part of the saved progress. The
 * settings give its capacity and the level after which it is announced.
 */
#include "watersort/player/jar/save_port.h"

#include "framework/data/data_manager_pool.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/progress/level_manager.h"

#include <algorithm>
#include <utility>

namespace watersort {

namespace {
constexpr PopUIType announcement{9, "SavePortUnlockUI", "SavePortUnlockPopUI"};
LevelData& Data() { return SavedProgress(); }
}  // namespace

int SavePort::CurSavePortCoinNum() { return Data().savePortCoin; }

bool SavePort::AddSavePortCoin(int amount) {
    // With a capacity of 100, adding 10 to 95 gives 100; the other 5 coins are dropped.
    Data().savePortCoin = std::min(Data().savePortCoin + amount, Setting().savePortFillV);
    return SavePortIsFill();
}

bool SavePort::SavePortIsFill() { return Data().savePortCoin >= Setting().savePortFillV; }

std::string_view SavePort::Picture() {
    return SavePortIsFill() ? "icon-jar-full" : CurSavePortCoinNum() > 0 ? "icon-jar" : "icon-jar-empty";
}

int SavePort::Empty() {
    // The jar is set to 0 before the coins are paid out, so listeners that AddCoin() calls already
    // find it empty.
    const int coins = std::exchange(Data().savePortCoin, 0);
    if (coins > 0) Purse::AddCoin(coins);
    DataManagerPool::Instance().SaveSoon();
    return coins;
}

bool SavePort::IsUnlockSavePort() { return Data().isUnlockSavePort; }

void SavePort::Unlock() {
    Data().isUnlockSavePort = true;
    DataManagerPool::Instance().SaveSoon();
}

void SavePort::CheckUnlockSavePort() {
    // With an unlock level of 5, the announcement is added from level 6 on. This doesn't unlock
    // the jar; only Unlock() sets the flag.
    if (!IsUnlockSavePort() && Data().curleveIndex > Setting().SavePortUnlockLevel)
        HomePopUps::Instance().AddInPopUI(announcement);
}

}  // namespace watersort

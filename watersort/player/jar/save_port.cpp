#include "watersort/player/jar/save_port.h"

#include "watersort/base/tables/setting_config.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/progress/level_manager.h"

#include <algorithm>

namespace watersort {

namespace {
LevelData& Data() { return SavedProgress(); }
}  // namespace

int SavePort::CurSavePortCoinNum() { return Data().savePortCoin; }

bool SavePort::AddSavePortCoin(int amount) {
    Data().savePortCoin = std::min(Data().savePortCoin + amount, Setting().savePortFillV);
    return SavePortIsFill();
}

bool SavePort::SavePortIsFill() { return Data().savePortCoin >= Setting().savePortFillV; }

bool SavePort::IsUnlockSavePort() { return Data().isUnlockSavePort; }

void SavePort::CheckUnlockSavePort() {
    if (!IsUnlockSavePort() && Data().curleveIndex > Setting().SavePortUnlockLevel)
        HomePopUps::Instance().AddInPopUI(PopUIType::SavePortUnlockUI);
}

}  // namespace watersort

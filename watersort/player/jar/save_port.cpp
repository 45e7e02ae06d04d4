#include "watersort/player/jar/save_port.h"

#include "watersort/base/tables/config_mgr.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <algorithm>

namespace watersort {

namespace {
LevelData& Data() { return LevelControl::Instance().Data(); }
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

#include "parking/start/game_start.h"

#include "framework/log/c_log.h"
#include "parking/base/tables/setting_config.h"
#include "parking/start/registration.h"

namespace parking {

bool GameStart::ReadTables() {
    const auto settings = ConfigRead::Single<SettingConfig>();
    if (settings)
        Setting() = *settings;
    else
        CLog::Error("The game cannot start: it needs the table SettingConfig.");
    return bool(settings);
}

void GameStart::RegisterLogicCtr() { RegisterControllers(); }

}  // namespace parking

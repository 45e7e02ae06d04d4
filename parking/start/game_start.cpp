/*
 * Supplies the game's own steps of the start: requiring the settings record and registering the
 * controllers.
 */
#include "parking/start/game_start.h"

#include "parking/base/tables/setting_config.h"
#include "parking/start/registration.h"

namespace parking {

bool GameStart::ReadTables() { return NeedsRecord<SettingConfig>(); }

void GameStart::RegisterLogicCtr() { RegisterControllers(); }

}  // namespace parking

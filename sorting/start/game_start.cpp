/*
 * Answers the questions of the shared start-up code and passes the registration of controllers on
 * to RegisterControllers.
 */
#include "sorting/start/game_start.h"

#include "common/start/start_level_override.h"
#include "sorting/base/tables/closet_config.h"
#include "sorting/start/registration.h"

namespace sorting {

// An empty level or closet table makes this fail.
bool GameStart::ReadTables() { return !LevelTable().IsEmpty() && !ClosetTable().IsEmpty(); }
bool GameStart::HasLoadingScreen() const { return StartLevelOverride::Instance().level == 0; }
void GameStart::RegisterLogicCtr() { RegisterControllers(); }

}  // namespace sorting

/*
 * Connects the steps of the shared start sequence to this game's own functions.
 */
#include "watersort/start/game_start.h"

#include "watersort/start/registration.h"
#include "watersort/start/tables.h"

namespace watersort {

// Without the namespace, the method would call itself.
bool GameStart::ReadTables() { return watersort::ReadTables(); }
void GameStart::RegisterLogicCtr() { RegisterControllers(); }

}  // namespace watersort

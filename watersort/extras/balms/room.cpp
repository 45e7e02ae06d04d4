/*
 * Makes the screens, the saved data and the level mode of the series known to the framework.
 */
#include "watersort/extras/balms/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/balms/game_settle_lipstick_ui.h"
#include "watersort/extras/balms/lipstick_level_control.h"
#include "watersort/extras/balms/lipstick_start_pop_ui.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

void RegisterBalms() {
    Screens::Register<LipstickStartPopUI>("MainMenu/LipstickStartPopUI");
    Screens::Register<GameSettle_LipstickUI>("MainMenu/GameSettle_LipstickUI");
    RegisterSave<LipstickLevelManager>();
    // LipstickLevelControl::Instance() looks the mode up in LevelControl, so it works only after
    // this has run.
    AtStart([] { LevelControl::Instance().AddMode(Owned<LevelMode>(new LipstickLevelControl())); });
}

}  // namespace watersort

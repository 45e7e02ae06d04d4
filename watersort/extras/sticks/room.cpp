/*
 * Connects the bead mode to the rest of the game. Its table, components, screens, unlock popup and
 * save are registered right away, while the mode itself and its button for the home screen are
 * added by a callback given to AtStart.
 */
#include "watersort/extras/sticks/room.h"

#include "engine/scene/component_kind.h"
#include "framework/screens/screens.h"
#include "watersort/base/tables/table_list.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/sticks/ball_move_reader.h"
#include "watersort/extras/sticks/circle_list_mono.h"
#include "watersort/extras/sticks/main_fun_stick_model_ui.h"
#include "watersort/extras/sticks/stick_config.h"
#include "watersort/extras/sticks/stick_entry.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/extras/sticks/stick_model_level_ui.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/home/menu/mode_unlock_ui.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

void RegisterSticks() {
    RegisterTable<StickResConfig>();
    ComponentKinds::Register<BallMoveReader>();
    ComponentKinds::Register<CircleListMono>();
    Screens::Register<MainFun_StickModelUI>("MainMenu/MainFun_StickModelUI");
    Screens::Register<StickModelLevelUI>("MainMenu/StickModelLevelUI");
    // The mode is looked up inside the lambda, so only when the action runs. At this point
    // LevelControl doesn't have it yet.
    ModeUnlockUI::Add({"StickModelUnlockPopUI", "btnStickLevelModel", [] { StickLevelControl::Instance().Unlock(); }});
    RegisterSave<StickLevelManager>();
    AtStart([] {
        // StickLevelControl::Instance() finds the mode through LevelControl, and StickEntry asks
        // it whether to appear, so the mode is added before the button.
        LevelControl::Instance().AddMode(Owned<LevelMode>(new StickLevelControl()));
        HomeEntryList::Instance().Add<StickEntry>();
    });
}

}  // namespace watersort

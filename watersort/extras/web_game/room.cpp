/*
 * Ties the web game into the rest of the program: its pop-up, its saved record, the names of its
 * reports, its button at home and its controller.
 */
#include "watersort/extras/web_game/room.h"

#include "framework/controllers/mine_game_logic_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/screens.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/web_game/enter_h5_unlock_pop_ui.h"
#include "watersort/extras/web_game/h5_game_control.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/player/levels/activity_names.h"

namespace watersort {

void RegisterWebGame() {
    Screens::Register<EnterH5UnlockPopUI>("MainMenu/EnterH5UnlockPopUI");
    RegisterSave<H5GaneEntryManager>();
    // Passes pointers to members of SettingConfig, not their values, so the names aren't read from
    // the settings at this point.
    NameActivity(ActivityLevelType::H5GameGuidance, &SettingConfig::H5GameGuidance);
    NameActivity(ActivityLevelType::EnterH5GameByGuide, &SettingConfig::EnterH5GameByGuide);
    NameActivity(ActivityLevelType::EnterH5Game, &SettingConfig::EnterH5Game);
    // The button and the controller are handed over in a callback to AtStart instead of being
    // added directly here.
    AtStart([] {
        HomeEntryList::Instance().Add<H5Entry>();
        GameFrameEntry::GetModule<MineGameLogicModule>().RegisterLogicCtr(H5GaneEntryControl::Instance());
    });
}

}  // namespace watersort

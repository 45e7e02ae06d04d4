/*
 * Hooks the last drops into the game: screens, unlock announcement and save are registered at
 * once, the mode and its home button in the start callback.
 */
#include "watersort/extras/drops/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/drops/endgame_entry.h"
#include "watersort/extras/drops/endgame_level_control.h"
#include "watersort/extras/drops/endgame_select_ui.h"
#include "watersort/extras/drops/endgame_settle_ui.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/home/menu/mode_unlock_ui.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

void RegisterDrops() {
    Screens::Register<EndgameSelectUI>("MainMenu/EndgameSelectUI");
    Screens::Register<Endgame_GameSettleUI>("MainMenu/Endgame_GameSettleUI");
    // The name must match the one that EndgameLevelControl::Announcement returns.
    ModeUnlockUI::Add({"EndgameLevelUnlockPopUI", "", [] { EndgameLevelControl::Instance().Unlock(); }});
    RegisterSave<EndgameLevelManager>();
    AtStart([] {
        // Goes before the entry, whose methods reach the mode through
        // EndgameLevelControl::Instance().
        LevelControl::Instance().AddMode(Owned<LevelMode>(new EndgameLevelControl()));
        HomeEntryList::Instance().Add<EndgameEntry>();
    });
}

}  // namespace watersort

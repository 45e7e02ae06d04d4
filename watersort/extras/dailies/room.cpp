/*
 * Connects the two daily modes with the rest of the game: their screens, unlock pop-ups, saved
 * data, level modes and home buttons. Screens, unlocks and saves are registered directly, while
 * the modes and buttons are added in a callback given to AtStart.
 */
#include "watersort/extras/dailies/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/dailies/dairly_chall_level_ui.h"
#include "watersort/extras/dailies/dairly_entry.h"
#include "watersort/extras/dailies/dairly_settle_ui.h"
#include "watersort/extras/dailies/every_chall_entry.h"
#include "watersort/extras/dailies/every_chall_level_ui.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/home/menu/mode_unlock_ui.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

void RegisterDailies() {
    Screens::Register<EveryChallLevelUI>("MainMenu/EveryChallLevelUI");
    Screens::Register<DairlyChallLevelUI>("MainMenu/DairlyChallLevelUI");
    Screens::Register<GameSettle_DairlyModeUI>("MainMenu/GameSettle_DairlyModeUI");
    // The lambda looks up the controller only when it is called, because the controllers are
    // created later, in the AtStart callback.
    ModeUnlockUI::Add(
        {"EveryChallUnlockPopUI", "btnNEveryChallModel", [] { EveryChallLevelCrtl::Instance().Unlock(); }});
    ModeUnlockUI::Add({"DairlyModelUnlockPopUI", "", [] { DairlyLevelControl::Instance().Unlock(); }});
    RegisterSave<EveryChallManager>();
    RegisterSave<DairlyLevelManager>();
    AtStart([] {
        // LevelControl takes over ownership of each mode. Both modes are added before the home
        // buttons.
        LevelControl::Instance().AddMode(Owned<LevelMode>(new EveryChallLevelCrtl()));
        LevelControl::Instance().AddMode(Owned<LevelMode>(new DairlyLevelControl()));
        HomeEntryList::Instance().Add<EveryChallEntry>();
        HomeEntryList::Instance().Add<DairlyEntry>();
    });
}

}  // namespace watersort

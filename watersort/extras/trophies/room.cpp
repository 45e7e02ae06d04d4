/*
 * Connects the calendar to the rest of the game: its table, screens, saved data, level mode, home
 * buttons and trophy collection. Tables, screens and saved data are registered at once, while the
 * parts that need other objects of the game are added in the AtStart callback.
 */
#include "watersort/extras/trophies/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tables/table_list.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/trophies/trophy_chall_ui.h"
#include "watersort/extras/trophies/trophy_config.h"
#include "watersort/extras/trophies/trophy_entry.h"
#include "watersort/extras/trophies/trophy_pop_ups.h"
#include "watersort/extras/trophies/trophy_shelf.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/home/menu/mode_unlock_ui.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/rewards/collection.h"

namespace watersort {

void RegisterTrophies() {
    RegisterTable<TrophyLevelDiffConfig>();
    // The page and the pop-up show the same MonthView. Both are registered, whichever of them the
    // build uses.
    Screens::Register<TrophyChall_insertUI>("MainMenu/TrophyChall_insertUI");
    Screens::Register<TrophyChallUI>("MainMenu/TrophyChallUI");
    Screens::Register<TrophyChaIntroUI>("MainMenu/TrophyChaIntroUI");
    Screens::Register<TrophyIntroUI>("MainMenu/TrophyIntroUI");
    ModeUnlockUI::Add({"TrophyChallUnlockPopUI", "", [] { TrophyLevelCtrl::Instance().OnAnnounced(); }});
    RegisterSave<TrophyLevelManager>();
    AtStart([] {
        // LevelControl becomes the owner of the mode.
        LevelControl::Instance().AddMode(Owned<LevelMode>(new TrophyLevelCtrl()));
        HomeEntryList::Instance().Add<TrophyEntry>();
        // Both entries are added here; the tab's own IsShown hides it where the calendar isn't a
        // page.
        HomeEntryList::Instance().Add<TrophyTabEntry>();
        // The unlock state is passed as a function, so it is read when asked for and not fixed at
        // the start.
        Collection::Instance().trophies = {[] { return TrophyLevelCtrl::Instance().IsAreadyUnlock(); }, TrophyYears};
    });
}

}  // namespace watersort

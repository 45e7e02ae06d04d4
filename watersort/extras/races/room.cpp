/*
 * Connects the races and the championship to the rest of the game. Screens are registered under
 * the names of their prefabs, and the two saves and activity names follow directly. The level
 * controllers and the home entries are added in a callback that is handed to AtStart(). A new kind
 * of contest needs a line in each of these groups.
 */
#include "watersort/extras/races/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/races/championship_ctrl.h"
#include "watersort/extras/races/race_entries.h"
#include "watersort/extras/races/race_level_ctrl.h"
#include "watersort/extras/races/race_pro_show_ui.h"
#include "watersort/extras/races/race_result_ui.h"
#include "watersort/extras/races/race_start_ui.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/activity_names.h"

namespace watersort {

void RegisterRaces() {
    Screens::Register<RaceStartUI>("MainMenu/RaceStartUI");
    Screens::Register<RaceProShowUI>("MainMenu/RaceProShowUI");
    Screens::Register<ChampionshipProShowUI>("MainMenu/ChampionshipProShowUI");
    Screens::Register<RaceCompleSucUI>("MainMenu/RaceCompleSucUI");
    Screens::Register<RaceCompleFailUI>("MainMenu/RaceCompleFailUI");
    RegisterSave<RaceLevelManager>();
    RegisterSave<ChampionshipManger>();
    // Passes the member of the settings that holds the name, not its present text.
    NameActivity(ActivityLevelType::RaceLevel, &SettingConfig::RaceLvActivityName);
    NameActivity(ActivityLevelType::ChampionshipLevel, &SettingConfig::ChampionshipName);
    AtStart([] {
        // The factory takes over ownership of the controllers.
        ActivityLevelFactory::Instance().Add(Owned<ActivityLevelCtrl>(new RaceLevelCtrl()));
        ActivityLevelFactory::Instance().Add(Owned<ActivityLevelCtrl>(new ChampionshipCtrl()));
        HomeEntryList::Instance().Add<RaceEntry>();
        HomeEntryList::Instance().Add<ChampionshipEntry>();
    });
}

}  // namespace watersort

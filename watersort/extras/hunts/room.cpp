/*
 * Connects both treasure hunts to the game. RegisterHunts() registers the screens, saved records
 * and activity names directly, and adds the controllers and the home button in a callback given to
 * AtStart().
 */
#include "watersort/extras/hunts/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/hunts/hunt_entry.h"
#include "watersort/extras/hunts/n_treasure_level_ctrl.h"
#include "watersort/extras/hunts/n_treasure_ui.h"
#include "watersort/extras/hunts/treasure_level_ctrl.h"
#include "watersort/extras/hunts/treasure_tip_ui.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/activity_names.h"

namespace watersort {

void RegisterHunts() {
    Screens::Register<TreasureTipUI>("MainMenu/TreasureTipUI");
    Screens::Register<NTreasureBoxFindUI>("MainMenu/NTreasureBoxFindUI");
    Screens::Register<OpenNTreasurePopUI>("MainMenu/OpenNTreasurePopUI");
    RegisterSave<NTreasureLevelManager>();
    RegisterSave<TreasureLevelManager>();
    NameActivity(ActivityLevelType::TreasureBoxLevel, &SettingConfig::TresureActivityName);
    // Both hunts share one name from the settings, so reports by name do not tell them apart.
    NameActivity(ActivityLevelType::NTreasureBoxLevel, &SettingConfig::TresureActivityName);
    AtStart([] {
        // Both controllers are added, and Hunt::Current() prefers the one with a single box if the
        // factory returns both. One HuntEntry is enough, since it asks Hunt::Current() each time.
        ActivityLevelFactory::Instance().Add(Owned<ActivityLevelCtrl>(new TreasureLevelCtrl()));
        ActivityLevelFactory::Instance().Add(Owned<ActivityLevelCtrl>(new NTreasureLevelCtrl()));
        HomeEntryList::Instance().Add<HuntEntry>();
    });
}

}  // namespace watersort

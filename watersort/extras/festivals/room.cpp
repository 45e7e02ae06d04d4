/*
 * Ties two festivals into the game. RegisterFestivals() hands over the screens with their paths,
 * the saved records and the names of the level types directly, and leaves the festivals and their
 * home buttons to a callback given to AtStart().
 */
#include "watersort/extras/festivals/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/festivals/festival_entry.h"
#include "watersort/extras/festivals/festival_ui.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/player/levels/activity_names.h"

namespace watersort {

void RegisterFestivals() {
    Screens::Register<NewYearActivityUI>("MainMenu/NewYearActivityUI");
    Screens::Register<NewYearNoticeUI>("MainMenu/NewYearNoticeUI");
    Screens::Register<NewYearLvGameSucUI>("MainMenu/NewYearLvGameSucUI");
    Screens::Register<ValentineActivityUI>("MainMenu/ValentineActivityUI");
    Screens::Register<ValentineNoticeUI>("MainMenu/ValentineNoticeUI");
    Screens::Register<ValentineGameSucUI>("MainMenu/ValentineGameSucUI");
    RegisterSave<NewYearLevelManager>();
    RegisterSave<ValentineDayLevelManager>();
    // A pointer to a member of SettingConfig is passed, not the name itself, so no settings have
    // to be read at this point.
    NameActivity(ActivityLevelType::NewYearActivity, &SettingConfig::NewYearActivityName);
    NameActivity(ActivityLevelType::ValentineActivity, &SettingConfig::ValentineActivityName);
    AtStart([] {
        Festival::AddAll();
        HomeEntryList::Instance().Add<NewYearEntry>();
        HomeEntryList::Instance().Add<ValentineEntry>();
    });
}

}  // namespace watersort

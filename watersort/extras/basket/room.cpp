/*
 * Makes the basket's table, screen, saved data, activity name and home button known to the game.
 */
#include "watersort/extras/basket/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tables/table_list.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/basket/basket_config.h"
#include "watersort/extras/basket/special_gift_ui.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/player/levels/activity_names.h"

namespace watersort {

void RegisterBasket() {
    RegisterTable<SpecialGiftConfig>();
    Screens::Register<SpecialGiftUI>("MainMenu/SpecialGiftUI");
    RegisterSave<SpecialGiftUIManager>();
    NameActivity(ActivityLevelType::SpecialGift, &SettingConfig::SpecialGiftName);
    AtStart([] {
        HomeEntryList::Instance().Add<SpecialGiftEntry>();
        // The constructor subscribes to the events that bring a basket, so the object has to exist
        // before the first of them fires.
        SpecialGiftUIControl::Instance();
    });
}

}  // namespace watersort

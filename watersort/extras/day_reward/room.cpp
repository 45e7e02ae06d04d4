/*
 * Hooks the daily present into the game. The wheel's table, two screens and two saves are
 * registered right away, while the home button and both controls wait for the callback given to
 * AtStart.
 */
#include "watersort/extras/day_reward/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tables/table_list.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/day_reward/day_cards.h"
#include "watersort/extras/day_reward/day_wheel.h"
#include "watersort/extras/day_reward/ev_day_reward_ui.h"
#include "watersort/extras/day_reward/wheel_config.h"
#include "watersort/extras/day_reward/wheel_reward_ui.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

void RegisterDayReward() {
    RegisterTable<WheelEvAwardConfig>();
    Screens::Register<WheelRewardUI>("MainMenu/WheelRewardUI");
    Screens::Register<EvDayRewardUI>("MainMenu/EvDayRewardUI");
    RegisterSave<EvDayRewardMgr>();
    RegisterSave<WheelEvDayRewardManager>();
    AtStart([] {
        HomeEntryList::Instance().Add<WheelEntry>();
        // The results of this call and the next are dropped; they matter only for what the first
        // access to each control does.
        WheelEvDayRewardControl::Instance();
        EvDayRewardCtrl::Instance();
    });
}

}  // namespace watersort

/*
 * Makes the endless mode known to the screens, the unlock pop-up, the saves, the level control and
 * the home screen.
 */
#include "watersort/extras/endless/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/endless/endless_entries.h"
#include "watersort/extras/endless/endless_screens.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/home/menu/mode_unlock_ui.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

void RegisterEndless() {
    Screens::Register<EndLessEndUI>("MainMenu/EndLessEndUI");
    Screens::Register<GameSettle_EndLessUI>("MainMenu/GameSettle_EndLessUI");
    Screens::Register<EndlessRestartPopUI>("MainMenu/EndlessRestartPopUI");
    // Both functions look up EndlessMode::Instance() when they are called, not during
    // registration.
    ModeUnlockUI::Add({"EndLessUnlockPopUI", "btnEndLessModel", [] { EndlessMode::Instance().Unlock(); },
                       [] { return EndlessMode::Instance().UnlockWords(); }});
    RegisterSave<EndlessLevelManager>();
    RegisterSave<EndLessTLevelManager>();
    // The level control and the home list are used only inside this callback. One mode is added,
    // but two home buttons.
    AtStart([] {
        LevelControl::Instance().AddMode(EndlessMode::Make());
        HomeEntryList::Instance().Add<EndlessEntry>();
        HomeEntryList::Instance().Add<TimedEndlessEntry>();
    });
}

}  // namespace watersort

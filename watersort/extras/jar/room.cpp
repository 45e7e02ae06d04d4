/*
 * Makes the jar's pop-up known to the screens, and adds its unlocking to the entries of
 * ModeUnlockUI.
 */
#include "watersort/extras/jar/room.h"

#include "framework/screens/screens.h"
#include "watersort/extras/jar/save_port_ui.h"
#include "watersort/home/menu/mode_unlock_ui.h"
#include "watersort/player/jar/save_port.h"

namespace watersort {

void RegisterJar() {
    Screens::Register<SavePortUI>("MainMenu/SavePortUI");
    ModeUnlockUI::Add({"SavePortUnlockPopUI", "", SavePort::Unlock});
}

}  // namespace watersort

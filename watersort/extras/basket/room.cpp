#include "watersort/extras/basket/room.h"

#include "framework/screens/screens.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/basket/special_gift_ui.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

void RegisterBasket() {
    Screens::Register<SpecialGiftUI>("MainMenu/SpecialGiftUI");
    RegisterSave<SpecialGiftUIManager>();
    AtStart([] {
        HomeEntryList::Instance().Add<SpecialGiftEntry>();
        SpecialGiftUIControl::Instance();
    });
}

}  // namespace watersort

#include "watersort/home/home_menu_ui.h"

#include "framework/modules/game_frame_entry.h"
#include "watersort/ads/ad_control.h"

namespace watersort {

void HomeMenuUI::OnCreate() {
    GameFrameEntry::EnterHomeUI();
    AdControl::Instance().ShowBanner();
}

}  // namespace watersort

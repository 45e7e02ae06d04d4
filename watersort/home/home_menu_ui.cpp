#include "watersort/home/home_menu_ui.h"

#include "framework/modules/game_frame_entry.h"
#include "watersort/ads/ad_control.h"

namespace watersort {

void HomeMenuUI::OnCreate() {
    // What can be tapped, and the water that the player has won, are shown by the features behind them.
    for (const std::string_view part : {"btnStart", "imgCupV", "objLeft", "objRight", "objTop", "objBottom"})
        if (const Ref<Object> found = Get(part)) found->SetActive(false);
    GameFrameEntry::EnterHomeUI();
    AdControl::Instance().ShowBanner();
}

}  // namespace watersort

#include "watersort/home/home_menu_ui.h"

#include "framework/modules/game_frame_entry.h"
#include "watersort/ads/ad_control.h"

namespace watersort {

void HomeMenuUI::OnCreate() {
    // Whatever can be tapped is shown by the feature that answers.
    for (const std::string_view part : {"btnStart", "objLeft", "objRight", "objTop", "objBottom"})
        if (Object* found = Get(part)) found->SetActive(false);
    GameFrameEntry::EnterHomeUI();
    AdControl::Instance().ShowBanner();
}

}  // namespace watersort

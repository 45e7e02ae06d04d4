/*
 * Shows the invitation to the web games and, as it closes, points the player to the button on the
 * home screen. Its large button opens the game centre at once.
 */
#include "watersort/extras/web_game/enter_h5_unlock_pop_ui.h"

#include "framework/screens/ui_module.h"
#include "watersort/base/screens/remote_pictures.h"
#include "watersort/extras/web_game/h5_game_control.h"
#include "watersort/home/menu/home_menu_ui.h"

namespace watersort {

void EnterH5UnlockPopUI::OnCreate() {
    MessagePopUp::OnCreate();
    H5GaneEntryControl::Instance().NoteInvitation();
    ShowRemotePicture(Get("imgH5UnlockImg").Get(), "h5GameUnlockImg.png");
}

void EnterH5UnlockPopUI::CloseBefore() {
    if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) {
        home->entries.Refresh();
        home->entries.PointAt("btnH5GameEntry");
        // Must come after Refresh, which can run H5Entry::OnHomeOpened and so clear this flag. The
        // next visit would then no longer be reported as guided.
        H5GaneEntryControl::Instance().isGuiding = true;
    }
}

void EnterH5UnlockPopUI::OnLargeButton() {
    H5GaneEntryControl::Instance().EnterH5GameCenterEntry();
    Leave();
}

}  // namespace watersort

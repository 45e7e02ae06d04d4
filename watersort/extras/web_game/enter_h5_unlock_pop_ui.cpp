#include "watersort/extras/web_game/enter_h5_unlock_pop_ui.h"

#include "engine/ui/button.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/screens/remote_pictures.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/extras/web_game/h5_game_control.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/player/banner/banner.h"

namespace watersort {

void EnterH5UnlockPopUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().Show();
    H5GaneEntryControl::Instance().NoteInvitation();
    ShowRemotePicture(Get("imgH5UnlockImg").Get(), "h5GameUnlockImg.png");
}

void EnterH5UnlockPopUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&EnterH5UnlockPopUI::Leave>(this));
    AddClick(Get<Button>("btnOK"), Bind<&EnterH5UnlockPopUI::Accept>(this));
}

void EnterH5UnlockPopUI::CloseBefore() {
    Banner::Instance().Hide();
    if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) {
        home->entries.Refresh();
        home->entries.PointAt("btnH5GameEntry");
    }
}

void EnterH5UnlockPopUI::Leave() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    CloseSelf();
}

void EnterH5UnlockPopUI::Accept() {
    H5GaneEntryControl::Instance().EnterH5GameCenterEntry();
    Leave();
}

}  // namespace watersort

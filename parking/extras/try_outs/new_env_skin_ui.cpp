/*
 * Offers a courtyard skin for a video while the result of the level waits below. The messages tell
 * that screen to hide, whether the skin was gained or declined, and that this window has closed.
 * Closing sends the last one either way, after the message about the outcome.
 */
#include "parking/extras/try_outs/new_env_skin_ui.h"

#include "common/widgets/ui_video_btn.h"
#include "common/widgets/watched_videos.h"
#include "parking/global_event_type.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_gain.h"
#include "parking/player/skins/wardrobe.h"

namespace parking {

std::string CourtyardPicture(int skin) {
    const SkinMallConfig* row = TableOf<SkinMallConfig>().Find(skin);
    // Pads the number to two digits, so 7 gives scene_show_07. A skin without a row gets 00.
    return fmt::format("Icon/scene_show_{:02}", row ? row->skin_showResId : 0);
}

void NewEnvSkinUI::OnCreate() {
    skin = GetArg<int>();
    SetTexturesSprite(Get<Image>("EnvSkinImage"), CourtyardPicture(skin));
    AddClick(Get<Button>("btn_notGet"), Bind<&NewEnvSkinUI::Decline>(this));
    // Works on a copy of the number, so the skin is given and worn even if the window is gone by
    // the end of the video.
    AddWatched(Get<UIVideoBtn>("btn_adGetSkin"), *this, [skin = skin](const Ref<NewEnvSkinUI>& self) {
        GainSkin(skin);
        Wardrobe::Wear(skin);
        Player().data.tryOut_giveUpTimes = 0;
        MsgDispatcher::SendMessage(GlobalEventType::GameCompleteUI_SetNewSkinGet);
        if (self) self->CloseSelf();
    });
    tasks.Run(&NewEnvSkinUI::Reveal, this);
}

Task<> NewEnvSkinUI::Reveal() {
    co_await RealSeconds(.7);
    MsgDispatcher::SendMessage(GlobalEventType::GameCompleteUI_Hide);
    Get("content")->SetActive(true);
    PlayOpenAnimation(*Get("content").Get());
    co_await ShowLater(Get("btn_notGet"), 1.5);
}

void NewEnvSkinUI::Decline() {
    // TryOuts::Offer compares this count with a setting to decide when to lend the declined skin.
    ++Player().data.tryOut_giveUpTimes;
    MsgDispatcher::SendMessage(GlobalEventType::GameCompleteUI_SetLostGet);
    CloseSelf();
}

void NewEnvSkinUI::CloseBefore() {
    MsgDispatcher::SendMessage(GlobalEventType::GameCompleteUI_OnCloseNewEnvSkinWin, skin);
}

}  // namespace parking

#include "watersort/player/skins/unlock_ui.h"

#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/player/skins/skin_names.h"

namespace watersort {

void UnlockUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    AudioCtrl::PlayAudio(AudioDefine::unlockSound);
    const auto kind = GetArg<SkinType>(0);
    const std::string picture = IconPath(kind, GetArg<int>(1));
    for (const std::string_view place : {"imgSkinIconShow", "imgSkinIconRect"})
        SetTexturesSprite(Get<Image>(place), picture, true);
    Get<Image>("imgIcon")->SetEnabled(kind == SkinType::cupSkin);
}

void UnlockUI::AfterOpenAnim() { AddClick(Get<Button>("btnGet"), Bind<&UnlockUI::Close>(this)); }

void UnlockUI::Close() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    CloseSelf();
}

}  // namespace watersort

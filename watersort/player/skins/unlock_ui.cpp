/*
 * Presents a skin that was just won, with the size of its icon, the card behind it and the final
 * animation depending on whether the icon is round.
 */
#include "watersort/player/skins/unlock_ui.h"

#include "engine/motion/tween.h"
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
    constexpr float diameter = 220;
    for (const std::string_view place : {"imgSkinIconShow", "imgSkinIconRect"}) {
        SetTexturesSprite(Get<Image>(place), picture, !IsRound(kind));
        // Round icons get a fixed size, in both places alike.
        if (IsRound(kind)) Get(place)->transform.SetSize(Vec2(diameter));
    }
    const bool isTall = kind == SkinType::cupSkin || kind == SkinType::comEffectSkin;
    Get<Image>("imgIcon")->SetEnabled(isTall);
    Get<Image>("imgSkinIconBg")->SetEnabled(!IsRound(kind));
}

void UnlockUI::AfterOpenAnim() {
    // The button gets its handler only now, so a press during the opening animation does not close
    // the window.
    AddClick(Get<Button>("btnGet"), Bind<&UnlockUI::CloseSelf>(this));
    if (!IsRound(GetArg<SkinType>(0))) return;
    constexpr float large = 5, seconds = .5f;
    // From makes 5 the starting scale, so the icon shrinks to its normal size within half a
    // second.
    ScaleTo(*Get("imgSkinIconRect").Get(), large, seconds).From().Eased(Ease::InOutQuart);
}

}  // namespace watersort

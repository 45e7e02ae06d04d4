/*
 * Draws one skin of the skin screen and handles taps on it. SetData() must come first, because the
 * other methods read the skin and its kind through the pointers that it stores. Refresh() redraws
 * only what depends on ownership and use, while Choose() either starts to use the skin or reports
 * a wish to buy it. Touches, wishes and previews reach the owner of the item through callbacks.
 */
#include "watersort/player/skins/new_skin_item.h"

#include "engine/ui/animation.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/player/skins/new_skin_ui_control.h"
#include "watersort/player/skins/skin_names.h"

#include <cmath>

namespace watersort {

void NewSkinItem::OnCreate() {
    AddClick(sceneObject, Bind<&NewSkinItem::Choose>(this));
    AddDown(sceneObject, Delegate<void()>(this, [this] { onPressed(*this); }));
    AddClick(Get<Button>("btnPreView"), Bind<&NewSkinItem::Preview>(this));
}

void NewSkinItem::SetData(const NewSkinConfig& newSkin, NewSkinControl& newKind) {
    skin = &newSkin;
    kind = &newKind;
    SetTexturesSprite(Get<Image>("imgSkinIcon"), IconPath(skin->skinType, skin->resIndex));
    // Sets what stays the same for this skin, so that Refresh() can run again later without it.
    ShowKind();
    ShowHint(false);
    Refresh();
}

/// Sets what differs between cards and round images. The object comes from a pool and may have shown another kind of
/// skin before.
void NewSkinItem::ShowKind() const {
    const bool isRound = IsRound(skin->skinType), isEffect = skin->skinType == SkinType::comEffectSkin;
    const float diameter = skin->skinType == SkinType::headSkin ? 110 : 130;
    sceneObject->transform.SetSize(isRound ? Vec2(diameter) : Vec2(264, 400));
    const Vec2 flag = isRound ? Vec2(-9, -9) : Vec2(-31, -32);
    SetSprite(Get<Image>("imgSelectBg"), isRound ? "mvx_pfsc_xz3" : "mvx_pfsc_xz1", "SkinUI", true);
    Get("imgSelectBg")->transform.SetAnchoredPosition({0, isRound ? -17.5f : -13.5f});
    SetSprite(Get<Image>("imgLockBg"), isRound ? "mvx_pfsc_sgd2" : "mvx_sc_zz", "SkinUI", true);
    Get("TaskFlagImage")->transform.SetAnchoredPosition(flag);
    Transform& lock = Get("imgLockFlag")->transform;
    // The offset grows with the image: 110 * .14 = 15.4 for heads, 130 * .14 = 18.2 for other
    // round skins.
    lock.SetAnchoredPosition(isRound ? Vec2(diameter * .14f) : Vec2(34, 36));
    lock.SetScale(isRound ? .6f : 1.f);
    Get("ShowDescObj")->transform.SetAnchoredPosition(flag);
    Get("imgSkinIconBg")->SetActive(isEffect);
    Get("btnPreView")->SetActive(isEffect);
}

void NewSkinItem::Refresh() {
    const bool isOwned = kind->CheckIsUnlock(skin->id), isUsed = kind->CurUseSkinId() == skin->id;
    Get("imgUnlocktBg")->SetActive(isOwned && !IsRound(skin->skinType));
    Get("imgLockBg")->SetActive(!isOwned);
    // A locked skin shows one of two marks: this one if coins can buy it, TaskFlagImage otherwise.
    Get("imgLockFlag")->SetActive(!isOwned && skin->unlockType == UnlockType::Coin);
    Get("imgSelectBg")->SetActive(isUsed);
    Get("imgUseFlag")->SetActive(isUsed);
    Get("TaskFlagImage")->SetActive(!isOwned && skin->unlockType != UnlockType::Coin);
}

void NewSkinItem::ShowHint(bool isShown) {
    // Hiding takes the same path as a skin without a hint: empty words switch the bubble off and
    // leave its text and position as they were.
    const std::string words = isShown ? NewSkinUIControl::Instance().HowToWin(*skin) : "";
    Get("ShowDescObj")->SetActive(!words.empty() && !kind->CheckIsUnlock(skin->id));
    if (words.empty()) return;
    Get<Text>("TaskDescText")->SetWords(words);
    // Moves the bubble to the side with enough room.
    Transform& bubble = Get("TaskDescImage")->transform;
    // The absolute value makes repeated calls give the same result: from x = -120, an item in the
    // left half gets 120, and the next time 120 again.
    const float way = std::abs(bubble.AnchoredPosition().x);
    const bool isRightHalf = sceneObject->transform.Position().x > 0;
    bubble.SetAnchoredPosition({isRightHalf ? -way : way, bubble.AnchoredPosition().y});
}

void NewSkinItem::Choose() {
    if (!kind->CheckIsUnlock(skin->id)) {
        AudioCtrl::PlayAudio(AudioDefine::btnSound);
        sceneObject->Get<Animation>()->Play();
        // A locked skin plays its animation but isn't used. Only one that coins can buy also
        // reports a wish.
        if (skin->unlockType == UnlockType::Coin) onWished();
        return;
    }
    // Without this, a tap on the skin in use would save and call all refresh callbacks again.
    if (kind->CurUseSkinId() == skin->id) return;
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    kind->UseSkin(skin->id);
}

void NewSkinItem::Preview() {
    onPreview();
    UIModule::Open("ComEffPreViewPopUI", Args(skin->id));
}

}  // namespace watersort

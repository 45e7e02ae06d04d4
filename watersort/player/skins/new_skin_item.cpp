#include "watersort/player/skins/new_skin_item.h"

#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/player/skins/skin_names.h"

namespace watersort {

void NewSkinItem::OnCreate() { AddClick(sceneObject, Bind<&NewSkinItem::Choose>(this)); }

void NewSkinItem::SetData(const NewSkinConfig& newSkin, NewSkinControl& newKind) {
    skin = &newSkin;
    kind = &newKind;
    SetTexturesSprite(Get<Image>("imgSkinIcon"), IconPath(skin->skinType, skin->resIndex));
    Refresh();
}

void NewSkinItem::Refresh() {
    const bool isOwned = kind->CheckIsUnlock(skin->id), isUsed = kind->CurUseSkinId() == skin->id;
    Get("imgLockBg")->SetActive(!isOwned);
    Get("imgSelectBg")->SetActive(isUsed);
    Get("imgUseFlag")->SetActive(isUsed);
    Get("TaskFlagImage")->SetActive(!isOwned && skin->unlockType != UnlockType::Coin);
}

void NewSkinItem::Choose() {
    if (!kind->CheckIsUnlock(skin->id) || kind->CurUseSkinId() == skin->id) return;
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    kind->UseSkin(skin->id);
}

}  // namespace watersort

/*
 * Shows a head and its frame, either following the player's skins through callbacks or fixed to a
 * rival's pictures.
 */
#include "watersort/player/ranks/head_picture.h"

#include "engine/scene/object.h"
#include "framework/screens/pictures.h"
#include "watersort/player/skins/head_skin_control.h"

namespace watersort {

void HeadPicture::SetImages(const Ref<Image>& newHead, const Ref<Image>& newFrame) {
    head = newHead;
    frame = newFrame;
}

void HeadPicture::ShowPlayer() {
    HeadSkinControl::Instance().AddRefreshSkinAction(Bind<&HeadPicture::Refresh>(this));
    HeadFrameSkinControl::Instance().AddRefreshSkinAction(Bind<&HeadPicture::Refresh>(this));
    // The callbacks only report later changes, so the current skins are shown here.
    Refresh();
}

void HeadPicture::Refresh() {
    Show(HeadSkinControl::Instance().CurSkinName(), HeadFrameSkinControl::Instance().CurSkinName());
}

void HeadPicture::ShowRival(std::string_view headName, std::string_view frameName) {
    // The row may have shown the player before. With the callbacks still in place, the next change
    // of skin would replace the rival's head.
    Recycle();
    Show(headName, frameName);
}

void HeadPicture::Show(std::string_view headName, std::string_view frameName) const {
    SetSprite(head, headName, "CountryFlag");
    SetSprite(frame, frameName, "CountryFlag");
    // The frame is hidden while country flags are in use.
    if (frame) frame->object.SetActive(!CountryFlags::Instance().isUseCountryFlg);
}

void HeadPicture::Recycle() { InvalidateReferences(); }  // also removes the callbacks for changes of the player's skins

}  // namespace watersort

/*
 * Keeps a picture of the background at the back of the main layer. SetPicture() creates it on the
 * first successful load and later only changes its texture; Show() reveals it and the OpenUI event
 * hides it. A change of skin loads the new image and ends in SetPicture() again.
 */
#include "watersort/player/skins/backdrop.h"

#include "engine/scene/template.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"
#include "watersort/player/skins/bg_skin_control.h"

namespace watersort {

void Backdrop::SetPicture(ResourcesInfo& background) {
    if (!background.IsLoaded()) return;
    if (!object) {
        Object& layer = GameFrameEntry::GetModule<UIModule>().GetUINode(ToName(EUINode::UIMain));
        object = &Template::Get("ui/MainMenu/Backdrop").Instantiate(&layer);
        object->MoveToBack();
        // Both listeners are added together with the object, so later pictures don't add them
        // again and OnScreenOpened() can't run before the object exists.
        BgSkinControl::Instance().AddRefreshSkinAction(Bind<&Backdrop::Reload>(this));
        MsgDispatcher::AddEventListener(framework::GlobalEventType::OpenUI, Bind<&Backdrop::OnScreenOpened>(this));
    }
    object->GetFirst<RawImage>()->SetTexture(background.LoadTexture());
}

void Backdrop::Show() {
    if (object) object->SetActive(true);
}

void Backdrop::Reload() { BgSkinControl::Instance().SetCurBgSprite(Bind<&Backdrop::SetPicture>(this)); }

void Backdrop::OnScreenOpened(const Args*) { object->SetActive(false); }

}  // namespace watersort

#include "watersort/extras/sticks/main_fun_stick_model_ui.h"

#include "engine/render/texture.h"

namespace watersort {

/// Places the floating dust in the light of the window, whose position depends on the height of the screen.
void MainFun_StickModelUI::OpenLater() {
    constexpr float windowPixels = 300;
    if (const TexturePtr& picture = imgBg->GetTexture(); picture && picture->Height() > 0)
        Get("objBgEff")
            ->transform.SetAnchoredPosition({0, imgBg->transform.Height() * windowPixels / float(picture->Height())});
}

}  // namespace watersort

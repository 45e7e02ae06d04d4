#include "watersort/extras/sticks/main_fun_stick_model_ui.h"

#include "engine/render/texture.h"

namespace watersort {

/// The dust floats in the light of the window, wherever the height of the screen puts that.
void MainFun_StickModelUI::OpenLater() {
    constexpr float windowPixels = 300;
    if (const TexturePtr& picture = imgBg->GetTexture(); picture && picture->Height() > 0)
        Get("objBgEff")
            ->transform.SetAnchoredPosition({0, imgBg->transform.Height() * windowPixels / float(picture->Height())});
}

}  // namespace watersort

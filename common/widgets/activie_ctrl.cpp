/*
 * Hides and shows objects through their alpha, one by one or as a group after a delay.
 */
#include "common/widgets/activie_ctrl.h"

#include "engine/ui/alpha_group.h"
#include "engine/ui/graphic.h"

namespace common {

void ActivieCtrlMono::Created() {
    if (isSingleGraphics) {
        if (Graphic* graphic = object.Get<Graphic>()) graphic->takesTaps = raycastTarget;
    } else {
        AlphaGroup& group = object.GetOrAdd<AlphaGroup>();
        group.usable = interactabel;
        group.taps = blocksRaycasts;
    }
    // Only exactly 1 counts as shown; any other value starts hidden.
    SetActive(defaultAlpha == 1);
}

void ActivieCtrlMono::SetActive(bool show) {
    isActive = show;
    defaultAlpha = show;  // Created() keeps the state if this is called before it
    if (Graphic* graphic = isSingleGraphics ? object.Get<Graphic>() : nullptr)
        graphic->SetAlpha(show);
    else if (!isSingleGraphics)
        object.GetOrAdd<AlphaGroup>().alpha = show;
}

void WaitFrameShow::ShowOperaObjs(bool show) {
    for (const Ref<ActivieCtrlMono>& each : activieCtrlMonos)
        if (each) each->SetActive(show);
}

void WaitFrameShow::Enabled() {
    if (isAutoShow && autoShowMT > 0) tasks.Run(&WaitFrameShow::ShowLater, this);
}

Task<> WaitFrameShow::ShowLater() {
    co_await Seconds(autoShowMT / 1000.);
    ShowOperaObjs(true);
    // Once shown, the group doesn't start the wait again when it is next enabled. If it is
    // disabled earlier, the flag stays set and the next enabling waits the full time again.
    isAutoShow = false;
}

}  // namespace common

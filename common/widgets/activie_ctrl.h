#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

#include <vector>

namespace common {

/// Shows and hides its object by alpha, so that it keeps running and keeps its space while it is hidden. With
/// `isSingleGraphics`, only the image or text on the object itself is affected, not its children.
class ActivieCtrlMono : public Component {
public:
    bool isSingleGraphics = false;
    int defaultAlpha = 0;                               ///< 1: shown at the start; 0: hidden
    bool interactabel = false, blocksRaycasts = false;  ///< whether all its widgets can be used and take taps
    bool raycastTarget = false;                         ///< whether the single image or text takes taps

    void SetActive(bool show);
    bool IsActive() const { return isActive; }

private:
    void Created() override;
    bool isActive = false;
};
DESCRIBE(ActivieCtrlMono, isSingleGraphics, defaultAlpha, interactabel, blocksRaycasts, raycastTarget)

/// Shows several ActivieCtrlMono together, on request or by itself after some time.
class WaitFrameShow : public Component {
public:
    std::vector<Ref<ActivieCtrlMono>> activieCtrlMonos;
    bool isAutoShow = false;
    int autoShowMT = 1000;  ///< milliseconds; 0: never by itself

    void ShowOperaObjs(bool show);

private:
    void Enabled() override;
    void Disabled() override { tasks.Cancel(); }
    Task<> ShowLater();
};
DESCRIBE(WaitFrameShow, activieCtrlMonos, isAutoShow, autoShowMT)

}  // namespace common

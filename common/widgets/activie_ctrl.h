#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

#include <vector>

namespace common {

/// Shows and hides by alpha, so that hidden widgets keep running and keep their space. Affects either one widget or
/// everything on the object.
class ActivieCtrlMono : public Component {
public:
    bool isSingleGraphics = false;
    int defaultAlpha = 0;                               ///< 0 or 1
    bool interactabel = false, blocksRaycasts = false;  ///< for everything on the object
    bool raycastTarget = false;                         ///< for the one widget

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

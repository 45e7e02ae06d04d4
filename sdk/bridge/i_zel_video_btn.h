#pragma once
#include "sdk/sdk.h"

namespace sdk {

enum class BtnState { Hide, ActiveNotClick, Active };

/// A button that plays a rewarded video, as the bridge sees it.
class IZelVideoBtn {
public:
    virtual ~IZelVideoBtn() = default;
    virtual void SetButtonState(BtnState state) = 0;
    virtual void VideoBtnShow(bool isShown) = 0;
};

}  // namespace sdk

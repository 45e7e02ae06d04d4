#pragma once
#include "sdk/ads/video_btn_manager.h"
#include "sdk/sdk.h"

namespace sdk {

/// Interface of a button that plays a rewarded video.
class IZelVideoBtn {
public:
    virtual ~IZelVideoBtn() = default;
    virtual void SetButtonState(BtnState state) = 0;
    virtual void VideoBtnShow(bool isShown) = 0;
};

}  // namespace sdk

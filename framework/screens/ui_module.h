#pragma once
#include "framework/modules/game_frame_module.h"

namespace framework {

/// The open screens.
class UIModule : public GameFrameModule {
public:
    int Priority() const override { return 40; }
};

}  // namespace framework

#pragma once
#include "framework/modules/game_frame_module.h"

namespace framework {

class TimeModule : public GameFrameModule {
public:
    int Priority() const override { return 60; }
};

}  // namespace framework

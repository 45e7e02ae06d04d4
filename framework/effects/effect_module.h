#pragma once
#include "framework/modules/game_frame_module.h"

namespace framework {

class EffectModule : public GameFrameModule {
public:
    int Priority() const override { return 20; }
};

}  // namespace framework

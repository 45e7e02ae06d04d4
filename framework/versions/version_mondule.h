#pragma once
#include "framework/modules/game_frame_module.h"

#include <string>

namespace framework {

/// Finds out what content the running game has, before anything is loaded: the packed content, and the bundles that
/// came in files of their own, if there are any.
class VersionMondule : public GameFrameModule {
public:
    int Priority() const override { return 130; }
    void Init() override;
};

}  // namespace framework

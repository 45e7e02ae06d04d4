#pragma once
#include "framework/modules/game_frame_module.h"

#include <string>

namespace framework {

/// Finds out what content the running game has, before anything is loaded: besides the packed content there may be
/// bundles in files of their own, listed in "ABFiles.txt".
class VersionMondule : public GameFrameModule {
public:
    int Priority() const override { return 130; }
    void Init() override;

private:
    /// Returns the folder of the running game's bundles with a "/" at the end, or an empty string if its content is
    /// delivered separately and not installed yet.
    static std::string BundleFolder();
};

}  // namespace framework

#pragma once
#include "engine/core/task.h"
#include "framework/modules/game_frame_module.h"
#include "framework/resources/resources_info.h"

#include <string>

namespace framework {

/// Loads by name for those who can wait for it. Nothing of it answers within the call, and what can't be loaded is
/// none.
class AssetbundleModule : public GameFrameModule {
public:
    int Priority() const override { return 120; }
    void Init() override;
    void Shutdown() override;

    /// Anything, by its path with the ending: "UIAtlas/Cars.spriteatlas".
    static Task<BundlePtr> LoadAsset(std::string name);
    /// A new inactive copy of a template, by its path without the ending.
    static Task<Ref<Object>> LoadPrefab(std::string name);
};

}  // namespace framework

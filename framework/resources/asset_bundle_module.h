#pragma once
#include "engine/core/task.h"
#include "framework/modules/game_frame_module.h"
#include "framework/resources/resources_info.h"

#include <string>

namespace framework {

/// Loads content by name, for tasks. Always answers in a later frame, with nullptr if the content can't be loaded.
class AssetbundleModule : public GameFrameModule {
public:
    int Priority() const override { return 120; }
    void Init() override;
    void Shutdown() override;

    /// Loads any content by its path with the extension: "UIAtlas/Cars.spriteatlas".
    static Task<BundlePtr> LoadAsset(std::string name);
    /// Creates an inactive copy of a template, by its path without the extension.
    static Task<Ref<Object>> LoadPrefab(std::string name);
};

}  // namespace framework

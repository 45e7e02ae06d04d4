#pragma once
#include "engine/core/task.h"
#include "engine/scene/object.h"
#include "framework/modules/game_frame_module.h"
#include "framework/resources/resources_info.h"

#include <functional>
#include <map>
#include <string>

namespace framework {

/// Finds out what content there is, before anything is loaded.
class VersionMondule : public GameFrameModule {
public:
    int Priority() const override { return 130; }
};

class AssetbundleModule : public GameFrameModule {
public:
    int Priority() const override { return 120; }
    /// A new inactive copy of a template; none when it can't be loaded.
    Task<Ref<Object>> LoadPrefab(std::string name) { co_return nullptr; }
};

/// Loads bundles by name, step by step while it is updated.
class ResourcesModule : public GameFrameModule {
public:
    using LoadAssetCompleteHandler = std::function<void(ResourcesInfo&)>;

    int Priority() const override { return 119; }
    void LoadAsset(const std::string& name, const LoadAssetCompleteHandler& onLoaded) {
        Owned<ResourcesInfo>& bundle = bundles[name];
        if (!bundle) bundle.reset(new ResourcesInfo(name));
        onLoaded(*bundle);
    }

private:
    std::map<std::string, Owned<ResourcesInfo>> bundles;
};

}  // namespace framework

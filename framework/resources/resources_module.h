#pragma once
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "framework/modules/game_frame_module.h"
#include "framework/resources/resources_info.h"

#include <map>
#include <string>
#include <string_view>

namespace framework {

/// Loads by name and calls back in a later frame, also when it was in vain. What it has loaded stays until somebody
/// asks it to let go.
class ResourcesModule : public GameFrameModule {
public:
    using LoadAssetCompleteHandler = Delegate<void(ResourcesInfo&)>;

    int Priority() const override { return 119; }

    void LoadAsset(std::string name, LoadAssetCompleteHandler onLoaded);
    void LoadPrefab(std::string_view name, LoadAssetCompleteHandler onLoaded) {
        LoadAsset(std::string(name) + ".prefab", std::move(onLoaded));
    }
    /// The scene of that name, which may stand in a folder. Tells whether it could be opened.
    void LoadScene(std::string_view path, Delegate<void(bool)> onLoaded = {}, bool isAdditive = false);

    void UnloadUnusedBundle(std::string_view name);
    void Shutdown() override;

private:
    Task<> Load(std::string name, LoadAssetCompleteHandler onLoaded);

    std::map<std::string, BundlePtr> loaded;  ///< by name in small letters
    TaskScope tasks;
};

}  // namespace framework

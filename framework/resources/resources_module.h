#pragma once
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "framework/modules/game_frame_module.h"
#include "framework/resources/resources_info.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// Loads content by name and calls back in a later frame, also if loading has failed. Content stays loaded until one of
/// the Unload functions is called.
class ResourcesModule : public GameFrameModule {
public:
    using LoadAssetCompleteHandler = Delegate<void(ResourcesInfo&)>;

    int Priority() const override { return 119; }

    void LoadAsset(std::string name, LoadAssetCompleteHandler onLoaded);
    /// Loads ahead of all waiting requests. Calls back immediately if the content is already loaded.
    void LoadAssetNow(std::string name, LoadAssetCompleteHandler onLoaded);
    void LoadPrefab(std::string_view name, LoadAssetCompleteHandler onLoaded) {
        LoadAsset(std::string(name) + ".prefab", std::move(onLoaded));
    }
    /// Opens the scene of that name; a folder in front is ignored. The callback gets whether the scene could be opened.
    void LoadScene(std::string_view path, Delegate<void(bool)> onLoaded = {}, bool isAdditive = false);

    /// Returns true while any request is waiting or being loaded.
    bool IsLoading() const { return waiting + underWay > 0; }

    /// Returns content that this module has loaded and not unloaded since, or nullptr.
    ResourcesInfo* GetBundleInfo(std::string_view name) const;
    void UnloadUnusedBundle(std::string_view name);
    /// Unloads an atlas at once, unless it is still used elsewhere. Takes its name without folder and extension.
    void UnloadAtlasForce(std::string_view atlas);
    /// Unloads everything except the given names and the tables. Doesn't stop what is being loaded.
    void UnloadAllAssetBundle(const std::vector<std::string>& keep = {});

    // Parts of the content that didn't come with the game: see AssetBundleManager::Download.
    static bool CheckLocalAssetHave(const std::string& name);
    static int DownloadAsset(const std::string& name, int priority = 0);

    void Shutdown() override;

private:
    static constexpr int mostAtOnce = 100;

    Task<> LoadInTurn(std::string name, LoadAssetCompleteHandler onLoaded);
    Task<> Load(std::string name, LoadAssetCompleteHandler onLoaded);

    std::map<std::string, BundlePtr> loaded;  ///< by AssetBundleManager::KeyOf(name)
    int waiting = 0, underWay = 0;
    TaskScope tasks;
};

}  // namespace framework

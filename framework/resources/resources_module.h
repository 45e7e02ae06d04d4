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

/// Loads by name and calls back in a later frame, also when it was in vain. What it has loaded stays until somebody
/// asks it to let go.
class ResourcesModule : public GameFrameModule {
public:
    using LoadAssetCompleteHandler = Delegate<void(ResourcesInfo&)>;

    int Priority() const override { return 119; }

    void LoadAsset(std::string name, LoadAssetCompleteHandler onLoaded);
    /// Before all that wait for their turn, and within the call when it is loaded already.
    void LoadAssetNow(std::string name, LoadAssetCompleteHandler onLoaded);
    void LoadPrefab(std::string_view name, LoadAssetCompleteHandler onLoaded) {
        LoadAsset(std::string(name) + ".prefab", std::move(onLoaded));
    }
    /// The scene of that name, which may stand in a folder. Tells whether it could be opened.
    void LoadScene(std::string_view path, Delegate<void(bool)> onLoaded = {}, bool isAdditive = false);

    /// Somebody waits for an answer.
    bool IsLoading() const { return waiting + underWay > 0; }

    /// What was loaded under that name, and hasn't been let go since; none without it.
    ResourcesInfo* GetBundleInfo(std::string_view name) const;
    void UnloadUnusedBundle(std::string_view name);
    /// An atlas by its bare name: gone at once unless somebody else holds it.
    void UnloadAtlasForce(std::string_view atlas);
    /// All but these and the tables. What is being loaded just now comes all the same.
    void UnloadAllAssetBundle(const std::vector<std::string>& keep = {});

    // Parts of the content that didn't come with the game: see AssetBundleManager::Download.
    static bool CheckLocalAssetHave(const std::string& name);
    static int DownloadAsset(const std::string& name, int priority = 0);

    void Shutdown() override;

private:
    static constexpr int mostAtOnce = 100;

    Task<> LoadInTurn(std::string name, LoadAssetCompleteHandler onLoaded);
    Task<> Load(std::string name, LoadAssetCompleteHandler onLoaded);

    std::map<std::string, BundlePtr> loaded;  ///< by AssetBundleManager::KeyOf
    int waiting = 0, underWay = 0;
    TaskScope tasks;
};

}  // namespace framework

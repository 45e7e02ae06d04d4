#pragma once
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "framework/resources/bundle_services.h"
#include "framework/resources/resources_info.h"

#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// Loads and caches all content by name. Content is loaded once for all users, and stays loaded for a while after the
/// last one has released it. Names are paths with an extension, in upper or lower case: "UI/MainMenu/HomeUI.prefab",
/// "UIAtlas/ItemIcon.spriteatlas", "data/config".
class AssetBundleManager : public Single<AssetBundleManager> {
public:
    static constexpr double AssetUnloadinterval = 60;  ///< seconds of game time until unused content is unloaded
    static constexpr std::string_view FileEnding = ".bnd";
    static constexpr std::string_view Tables = "data/config";  ///< the name under which all tables are loaded together

    /// Loads content by name, always ending in a later frame. Logs an error and returns nullptr if the content is
    /// missing or damaged.
    Task<BundlePtr> Load(std::string name);

    /// Sets where to find the bundle files that the running game has besides the packed content, or nullptr if it has
    /// none.
    void UseBundles(std::unique_ptr<BundleServices> newServices);
    /// Reads the bundle that lists the dependencies of all others. Returns false and sets the reason if that fails.
    bool LoadManifest(const std::string& bundle, std::string& reason);

    /// The web address of the running game's bundle files, with a "/" at the end. Without it nothing can be downloaded.
    std::string BaseDownloadingURL;
    /// Returns false if the bundle is listed but its file hasn't been downloaded yet.
    bool CheckHaveLocalAsset(std::string_view bundle) const;
    /// Returns the path of a listed file that isn't a bundle, such as a video. Logs a warning and returns an empty
    /// string if it is missing.
    std::string GetRawAsset(std::string_view name) const;
    /// Downloads a listed bundle that wasn't delivered with the game. Returns its serial id in the DownloadManager, or
    /// logs a message and returns -1 if there is nothing to download.
    int Download(std::string_view bundle, int priority) const;

    /// While true, unused content stays loaded until UnloadAll or ForceUnloadAssetBundle is called.
    bool CloseAutoUnLoadAssetBundle = false;
    /// Unloads all unused content at once.
    void UnloadAll() { Forget(0); }
    /// Unloads one bundle at once, unless it is in use.
    void ForceUnloadAssetBundle(std::string_view name);

    /// Returns the form of a name used as a key: in lower case, without the extension of bundle files.
    static std::string KeyOf(std::string_view name);

    struct Loaded {
        std::string name;
        int users;
        double since;                    ///< when it was loaded, in seconds after the application's start
        std::vector<std::string> needs;  ///< bundle files that it depends on
    };
    std::vector<Loaded> GetDebugReport() const;

private:
    struct Entry {
        BundlePtr bundle;  ///< nullptr while it is being loaded
        double loaded = 0, lastUsed = 0;
        std::vector<SpritePtr> pictures;  ///< sprites of an atlas, which stay loaded with it
    };

    Task<> Fetch(std::string key, std::string name);
    Task<> Recognise(ResourcesInfo& bundle);
    /// Opens the file of a bundle after those it depends on. Returns true without doing anything if it has no file of
    /// its own.
    bool OpenFile(const std::string& bundle);
    /// Unloads all content that has been unused for at least that many seconds.
    void Forget(double seconds);
    /// Prepares unloading an entry. Returns false if it must stay, because it is in use or hasn't been unused for that
    /// many seconds.
    static bool LetGo(Entry& entry, double seconds);
    Task<> ForgetUnused();

    std::map<std::string, Entry> entries;  ///< by KeyOf(name)
    std::unique_ptr<BundleServices> services;
    std::map<std::string, std::vector<std::string>> dependencies;
    std::set<std::string> openedFiles;
    bool isForgetting = false;
    TaskScope tasks;
};

}  // namespace framework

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

/// Everything that is loaded by name comes from here, whoever asks: loaded once for all who want it, and kept for a
/// while after the last one has let go. Names are paths with their ending, whatever their letter case:
/// "UI/MainMenu/HomeUI.prefab", "UIAtlas/ItemIcon.spriteatlas", "data/config".
class AssetBundleManager : public Single<AssetBundleManager> {
public:
    static constexpr double AssetUnloadinterval = 60;  ///< seconds of game time
    static constexpr std::string_view FileEnding = ".bnd";
    static constexpr std::string_view Tables = "data/config";  ///< all of them together

    /// Never answers within the call. None, with a line, when there is no such thing or it is damaged.
    Task<BundlePtr> Load(std::string name);

    /// The running game's own bundles besides the packed content, or none.
    void UseBundles(std::unique_ptr<BundleServices> newServices);
    /// Reads the bundle that says which of them need which others. False when it can't be read; the reason says why.
    bool LoadManifest(const std::string& bundle, std::string& reason);

    /// The place in the web where the files of the running game's bundles lie, with a "/" at the end. Without it there
    /// are no downloads.
    std::string BaseDownloadingURL;
    /// False for a listed bundle whose file has yet to be downloaded.
    bool CheckHaveLocalAsset(std::string_view bundle) const;
    /// The file of something in the list that is no bundle, as a film; empty, with a line, when it isn't here.
    std::string GetRawAsset(std::string_view name) const;
    /// Fetches a listed bundle whose file didn't come with the game. Gives the number that it has in the
    /// DownloadManager; -1, with a line, when there is nothing to fetch.
    int Download(std::string_view bundle, int priority) const;

    /// While a game sets this, what nobody uses is kept all the same, until somebody asks for room.
    bool CloseAutoUnLoadAssetBundle = false;
    /// Forgets at once what nobody uses: all of it, or only that one.
    void UnloadAll() { Forget(0); }
    void ForceUnloadAssetBundle(std::string_view name);

    /// As names are told apart: in small letters, without the ending of its file.
    static std::string KeyOf(std::string_view name);

    struct Loaded {
        std::string name;
        int users;
        double since;                    ///< seconds after the application's start
        std::vector<std::string> needs;  ///< bundles in files of their own
    };
    std::vector<Loaded> GetDebugReport() const;

private:
    struct Entry {
        BundlePtr bundle;  ///< none while it is being loaded
        double loaded = 0, lastUsed = 0;
        std::vector<SpritePtr> pictures;  ///< of an atlas: they stay loaded with it
    };

    Task<> Fetch(std::string key, std::string name);
    Task<> Recognise(ResourcesInfo& bundle);
    /// Opens the file of a bundle and before it those that it needs, if they are files at all.
    bool OpenFile(const std::string& bundle);
    /// What nobody has used for so many seconds.
    void Forget(double seconds);
    /// False when somebody has.
    static bool LetGo(Entry& entry, double seconds);
    Task<> ForgetUnused();

    std::map<std::string, Entry> entries;  ///< by name in small letters
    std::unique_ptr<BundleServices> services;
    std::map<std::string, std::vector<std::string>> dependencies;
    std::set<std::string> openedFiles;
    bool isForgetting = false;
    TaskScope tasks;
};

}  // namespace framework

/*
 * Loads content by name on request and drops it again some time after its last use. Load puts an
 * empty entry into the shared map and starts Fetch, which opens the bundle file with its
 * dependencies, lets Recognise find the content and then fills the entry, or erases it on failure;
 * callers poll the entry until either happens. A loaded entry starts ForgetUnused, which checks
 * the reference counts about once a second while there are entries. UseBundles must come before
 * LoadManifest, since it clears the dependencies that LoadManifest reads.
 */
#include "framework/resources/asset_bundle_manager.h"

#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/core/strings.h"
#include "engine/scene/template.h"
#include "framework/log/c_log.h"
#include "framework/tools/file_path_helper.h"
#include "framework/transfers/download_manager.h"

#include <algorithm>
#include <cmath>

namespace framework {

namespace {
constexpr std::string_view manifestName = "AssetBundleManifest";
constexpr std::string_view tablesFolder = "tables";

std::vector<SpritePtr> PicturesOf(const ResourcesInfo& bundle) {
    std::vector<SpritePtr> pictures;
    if (bundle.kind != ResourcesInfo::Kind::Atlas) return pictures;
    for (const std::string& name : Content::Instance().PicturesOfAtlas(bundle.content))
        pictures.push_back(Content::Instance().GetSprite(name));
    return pictures;
}
}  // namespace

std::string AssetBundleManager::KeyOf(std::string_view name) {
    if (name.ends_with(FileEnding)) name.remove_suffix(FileEnding.size());
    return ToLower(name);
}

Task<BundlePtr> AssetBundleManager::Load(std::string name) {
    const std::string key = KeyOf(name);
    // Cuts off the ending but keeps the case, since Recognise takes the content path from this
    // name: "UI/Home.prefab.bnd" becomes "UI/Home.prefab", with the key "ui/home.prefab".
    name.resize(key.size());
    // Only the caller that inserts the entry starts Fetch; those that come while its bundle is
    // still nullptr share the result.
    if (entries.try_emplace(key).second) tasks.Run(&AssetBundleManager::Fetch, this, key, name);
    BundlePtr bundle;
    // No entry is an answer too: Fetch has erased it after a failure, and bundle stays nullptr.
    const auto takeAnswer = [&] {  // false while it is being loaded
        const auto found = entries.find(key);
        if (found != entries.end()) bundle = found->second.bundle;
        return found == entries.end() || bundle;
    };
    takeAnswer();  // keeps loaded content from being unloaded meanwhile
    if (bundle && bundle->kind == ResourcesInfo::Kind::Template && Content::Instance().Has(bundle->content))
        co_await Content::Instance().Prepare(bundle->content);  // its images may have been unloaded since
    else
        co_await NextFrame();
    if (!bundle) co_await Until(takeAnswer);
    co_return bundle;
}

Task<> AssetBundleManager::Fetch(std::string key, std::string name) {
    const BundlePtr bundle(new ResourcesInfo(name), VanishFirst());
    std::string reason;
    try {
        // OpenFile also returns true for content without a file of its own, so packed content goes
        // straight on to Recognise.
        if (OpenFile(key + std::string(FileEnding))) co_await Recognise(*bundle);
    } catch (const std::exception& error) {
        reason = fmt::format(" ({})", error.what());  // callers must not wait forever
    }
    if (!bundle->IsLoaded()) {
        CLog::Error("加载资源失败:" + name + reason);
        // Ends the wait of the callers with nullptr, and lets the next Load try again.
        entries.erase(key);
        co_return;
    }
    // lastUsed has to be game time, which LetGo compares it with; the real time is for the debug
    // report.
    entries[key] = {bundle, Frame::Current().realTime, Frame::Current().time, PicturesOf(*bundle)};
    if (!isForgetting) tasks.Run(&AssetBundleManager::ForgetUnused, this);
    co_await NextFrame();  // keeps the bundle until all waiting callers have it
}

// Picks the kind by the extension. A co_return before the kind is set tells Fetch that the content
// is missing or unusable.
Task<> AssetBundleManager::Recognise(ResourcesInfo& bundle) {
    using Kind = ResourcesInfo::Kind;
    Content& content = Content::Instance();
    const std::string& name = bundle.bundleName;
    const std::string ending = ToLower(FilePathHelper::GetExName(name));
    bundle.content = FilePathHelper::RemoveExName(name);

    if (ending == "prefab") {
        if (!Templates::Instance().FindFile(bundle.content)) co_return;
        if (content.Has(bundle.content)) co_await content.Prepare(bundle.content);
        bundle.kind = Kind::Template;
    } else if (ending == "spriteatlas") {
        // Atlases are looked up by file name alone: "UIAtlas/ItemIcon" becomes "ItemIcon".
        bundle.content = FilePathHelper::GetFileName(bundle.content);
        if (content.PicturesOfAtlas(bundle.content).empty() || !co_await content.Prepare(bundle.content)) co_return;
        bundle.kind = Kind::Atlas;
    } else if (ending == "png" || ending == "jpg") {
        // Leading folders may only name the type, as in "Textures/SkinImgs/bg_01", so they are removed one by one.
        for (std::string& path = bundle.content; !content.Has(path) && path.find('/') != std::string::npos;)
            path.erase(0, path.find('/') + 1);
        // The loop also ends when no folder is left to remove, so the path has to be checked
        // again.
        if (!content.Has(bundle.content) || !co_await content.Prepare(bundle.content)) co_return;
        bundle.sprite = content.GetSprite(bundle.content);
        bundle.kind = Kind::Picture;
    } else if (ending == "mat") {
        bundle.content = ToLower(FilePathHelper::GetFileName(bundle.content));
        if (!content.Has("shaders/" + bundle.content)) co_return;
        bundle.material = std::make_shared<Material>(Material{bundle.content, {}, {}});
        bundle.kind = Kind::Material;
    } else {
        if (EqualsIgnoringCase(name, Tables)) bundle.content = tablesFolder;
        // A folder with content below it counts as well as a single text, which is how all tables
        // load as one bundle.
        if (content.Has(bundle.content) || !content.NamesBelow(bundle.content).empty()) bundle.kind = Kind::Texts;
    }
}

void AssetBundleManager::Forget(double seconds) {
    for (auto each = entries.begin(); each != entries.end();)
        each = LetGo(each->second, seconds) ? entries.erase(each) : std::next(each);
}

// A use count of 1 is the entry's own reference. A check that finds another user moves lastUsed
// on, so idle time starts at the last such check: with 60 seconds, content last seen in use at 100
// goes at the first check from 160 on. With 0 seconds, unused content goes at once. After true the
// caller must erase the entry, as its template is already forgotten.
bool AssetBundleManager::LetGo(Entry& entry, double seconds) {
    const double now = Frame::Current().time;
    const bool isUsed = !entry.bundle || entry.bundle.use_count() > 1;
    if (isUsed) entry.lastUsed = now;
    if (isUsed || now - entry.lastUsed < seconds) return false;
    if (entry.bundle->kind == ResourcesInfo::Kind::Template) Templates::Instance().Forget(entry.bundle->content);
    return true;
}

void AssetBundleManager::ForceUnloadAssetBundle(std::string_view name) {
    const auto found = entries.find(KeyOf(name));
    if (found != entries.end() && LetGo(found->second, 0)) entries.erase(found);
}

Task<> AssetBundleManager::ForgetUnused() {
    isForgetting = true;
    while (!entries.empty()) {
        co_await Seconds(1);
        // INFINITY unloads nothing, but the pass still updates lastUsed, so content in use gets
        // its full 60 seconds after the flag is cleared.
        Forget(CloseAutoUnLoadAssetBundle ? INFINITY : AssetUnloadinterval);
    }
    isForgetting = false;
}

// ---- bundles in files of their own

void AssetBundleManager::UseBundles(std::unique_ptr<BundleServices> newServices) {
    services = std::move(newServices);
    dependencies.clear();
    openedFiles.clear();
}

bool AssetBundleManager::LoadManifest(const std::string& bundle, std::string& reason) {
    if (!services) return true;
    if (const std::unique_ptr<Pack> pack = services->Open(bundle, reason)) {
        const auto& files = pack->Index().files;
        const auto list = std::ranges::find(files, manifestName, &PackedFile::name);
        const auto json = list != files.end() ? ParseJson(pack->Bytes(list->block), &reason) : std::nullopt;
        if (json && FromJson(*json, dependencies)) return true;
    }
    return false;
}

bool AssetBundleManager::OpenFile(const std::string& bundle) {
    // The name is inserted before the dependencies are opened, so two bundles that need each other
    // don't recurse forever.
    if (!services || !services->Find(bundle) || !openedFiles.insert(bundle).second) return true;
    bool isWhole = true;
    if (const auto needed = dependencies.find(bundle); needed != dependencies.end())
        for (const std::string& each : needed->second) isWhole &= OpenFile(each);

    std::string reason;
    std::unique_ptr<Pack> pack = isWhole ? services->Open(bundle, reason) : nullptr;
    if (pack) {
        Content::Instance().Add(std::move(pack));
        return true;
    }
    // Lets a later load try the file again. A failed dependency has already logged its own error,
    // so only a failure of this file is logged here.
    openedFiles.erase(bundle);
    if (isWhole) CLog::Error(fmt::format("{} {}", bundle, reason));
    return false;
}

// An unlisted bundle counts as present. For a downloaded one, FileOf reads and hashes the whole
// file, so frequent calls are costly.
bool AssetBundleManager::CheckHaveLocalAsset(std::string_view name) const {
    const PatchElement* bundle = services ? services->Find(name) : nullptr;
    return !bundle || !services->FileOf(*bundle).empty();
}

std::string AssetBundleManager::GetRawAsset(std::string_view name) const {
    const PatchElement* listed = services ? services->Find(name) : nullptr;
    std::string path = listed ? services->FileOf(*listed) : "";
    if (path.empty())
        CLog::Warning(
            fmt::format("{} : {}", listed ? "The file is missing" : "Not found element in patch manifest", name));
    return path;
}

int AssetBundleManager::Download(std::string_view name, int priority) const {
    const auto answer = [name](int task, std::string_view why) {
        CLog::Log(LogTAG::AssetBundles, fmt::format("{}{}", why, name));
        return task;
    };
    if (CheckHaveLocalAsset(name)) return answer(-1, "不进行资源下载-因为资源已经存在与本地=");
    if (BaseDownloadingURL.empty()) return answer(-1, "can't download, because there is no download address: ");

    // CheckHaveLocalAsset returned false, so services is set and the bundle is listed.
    const PatchElement& bundle = *services->Find(name);
    const std::string address = BaseDownloadingURL + bundle.ObfuscatorName;
    DownloadManager& downloads = DownloadManager::Instance();
    const int running = downloads.HaveDownTask(address);
    if (running == -1) return downloads.AddDownload(services->DownloadPath(bundle), address, priority);
    downloads.ChangeDownTaskPriority(running, priority);
    return answer(running, "资源已经在等待下载中");
}

std::vector<AssetBundleManager::Loaded> AssetBundleManager::GetDebugReport() const {
    std::vector<Loaded> report;
    for (const auto& [name, entry] : entries) {
        if (!entry.bundle) continue;
        // Dependencies are listed with the ending that the keys of entries lack.
        const auto needed = dependencies.find(name + std::string(FileEnding));
        // Leaves out the reference that the entry itself holds.
        report.push_back({name, int(entry.bundle.use_count()) - 1, entry.loaded,
                          needed != dependencies.end() ? needed->second : std::vector<std::string>()});
    }
    return report;
}

}  // namespace framework

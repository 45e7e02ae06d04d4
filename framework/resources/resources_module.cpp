/*
 * Requests enter through LoadAsset, which makes them wait their turn, or through LoadAssetNow,
 * which doesn't. Both lead to Load, unless LoadAssetNow finds the content already there. Load
 * stores the bundle in `loaded` and then calls back. Each entry shares ownership of its bundle, so
 * erasing the entry is how this module lets go of content.
 */
#include "framework/resources/resources_module.h"

#include "engine/core/strings.h"
#include "framework/log/c_log.h"
#include "framework/resources/asset_bundle_manager.h"
#include "framework/scenes/scenes.h"
#include "framework/tools/file_path_helper.h"

#include <set>

namespace framework {

void ResourcesModule::LoadAsset(std::string name, LoadAssetCompleteHandler onLoaded) {
    tasks.Run(&ResourcesModule::LoadInTurn, this, std::move(name), std::move(onLoaded));
}

void ResourcesModule::LoadAssetNow(std::string name, LoadAssetCompleteHandler onLoaded) {
    const auto known = loaded.find(AssetBundleManager::KeyOf(name));
    if (known == loaded.end()) return tasks.Run(&ResourcesModule::Load, this, std::move(name), std::move(onLoaded));
    // This copy keeps the bundle alive during the callback, even if the callback unloads the same
    // name.
    const BundlePtr bundle = known->second;
    onLoaded(*bundle);
}

Task<> ResourcesModule::LoadInTurn(std::string name, LoadAssetCompleteHandler onLoaded) {
    ++waiting;
    // While 100 loads are under way, the next request waits here. Loads started by LoadAssetNow
    // are counted too but don't wait, so the count can exceed the limit.
    co_await Until([this] { return underWay < mostAtOnce; });
    --waiting;
    co_await Load(std::move(name), std::move(onLoaded));
}

Task<> ResourcesModule::Load(std::string name, LoadAssetCompleteHandler onLoaded) {
    ++underWay;
    const BundlePtr bundle = co_await AssetBundleManager::Instance().Load(name);
    // Lowered before the callback, so that IsLoading no longer counts this request when the
    // handler asks.
    --underWay;
    if (bundle) loaded[AssetBundleManager::KeyOf(name)] = bundle;
    // After a failed load the handler gets this local object, whose kind stays Missing. It is gone
    // when the task ends, so a handler must not keep the reference.
    ResourcesInfo missing(name);
    onLoaded(bundle ? *bundle : missing);
}

void ResourcesModule::LoadScene(std::string_view path, Delegate<void(bool)> onLoaded, bool isAdditive) {
    Scenes::Load(std::string(FilePathHelper::GetFileName(path)), std::move(onLoaded), isAdditive);
}

ResourcesInfo* ResourcesModule::GetBundleInfo(std::string_view name) const {
    const auto found = loaded.find(AssetBundleManager::KeyOf(name));
    // The pointer doesn't own the content and must not be kept beyond the unloading of that name.
    return found == loaded.end() ? nullptr : found->second.get();
}

void ResourcesModule::UnloadUnusedBundle(std::string_view name) {
    if (!loaded.erase(AssetBundleManager::KeyOf(name)))
        CLog::Warning(fmt::format("卸载资源失败，未找到资源：[{}]", name));
}

void ResourcesModule::UnloadAtlasForce(std::string_view atlas) {
    const std::string name = fmt::format("UIAtlas/{}.spriteatlas", atlas);
    if (!loaded.erase(AssetBundleManager::KeyOf(name))) CLog::Warning("图集资源未通过ResourcesModule加载，跳过此步骤");
    // Runs even if the atlas wasn't in `loaded`. The module's own reference is erased first,
    // because an atlas in use isn't unloaded.
    AssetBundleManager::Instance().ForceUnloadAssetBundle(name);
}

void ResourcesModule::UnloadAllAssetBundle(const std::vector<std::string>& keep) {
    // Tables goes in as it stands, so it must already have the form of a key, while the names in
    // `keep` are converted.
    std::set<std::string> kept{std::string(AssetBundleManager::Tables)};
    for (const std::string& name : keep) kept.insert(AssetBundleManager::KeyOf(name));
    std::erase_if(loaded, [&](const auto& each) { return !kept.contains(each.first); });
    AssetBundleManager::Instance().UnloadAll();
}

namespace {
std::string BundleOf(const std::string& name) {
    return AssetBundleManager::KeyOf(name) + std::string(AssetBundleManager::FileEnding);
}
}  // namespace

bool ResourcesModule::CheckLocalAssetHave(const std::string& name) {
    return AssetBundleManager::Instance().CheckHaveLocalAsset(BundleOf(name));
}

int ResourcesModule::DownloadAsset(const std::string& name, int priority) {
    return AssetBundleManager::Instance().Download(BundleOf(name), priority);
}

void ResourcesModule::Shutdown() {
    tasks.Cancel();
    // Cancelled tasks don't reach the lines that lower these counters, so without the reset
    // IsLoading could stay true.
    waiting = underWay = 0;
    loaded.clear();
}

}  // namespace framework

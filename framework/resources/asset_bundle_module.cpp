/*
 * Passes module start, stop and loading calls on to AssetBundleManager.
 */
#include "framework/resources/asset_bundle_module.h"

#include "framework/resources/asset_bundle_manager.h"
#include "framework/settings/app_setting.h"

namespace framework {

void AssetbundleModule::Init() {
    const std::string& game = AppSetting::Instance().MineGameName;
    std::string reason;
    // IsInit is tested first, so a repeated Init doesn't read the manifest again.
    if (IsInit || AssetBundleManager::Instance().LoadManifest(game, reason)) return Ready();
    Fail(fmt::format("{}的Manifest文件加载失败: {}", game, reason));
}

void AssetbundleModule::Shutdown() {
    AssetBundleManager::Instance().CloseAutoUnLoadAssetBundle = false;
    AssetBundleManager::Instance().UnloadAll();
}

Task<BundlePtr> AssetbundleModule::LoadAsset(std::string name) {
    return AssetBundleManager::Instance().Load(std::move(name));
}

Task<Ref<Object>> AssetbundleModule::LoadPrefab(std::string name) {
    // The extension selects the template branch when the content is recognised, and bundle holds
    // the content until the copy is made.
    const BundlePtr bundle = co_await LoadAsset(name + ".prefab");
    co_return bundle ? bundle->Instantiate(nullptr, false) : nullptr;
}

}  // namespace framework

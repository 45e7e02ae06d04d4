#include "framework/resources/asset_bundle_module.h"

#include "framework/resources/asset_bundle_manager.h"

namespace framework {

Task<BundlePtr> AssetbundleModule::LoadAsset(std::string name) {
    return AssetBundleManager::Instance().Load(std::move(name));
}

Task<Ref<Object>> AssetbundleModule::LoadPrefab(std::string name) {
    const BundlePtr bundle = co_await LoadAsset(name + ".prefab");
    co_return bundle ? bundle->Instantiate(nullptr, false) : nullptr;
}

}  // namespace framework

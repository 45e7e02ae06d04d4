#include "framework/resources/resources_module.h"

#include "engine/core/text.h"
#include "framework/log/c_log.h"
#include "framework/resources/asset_bundle_manager.h"
#include "framework/scenes/scenes.h"
#include "framework/tools/file_path_helper.h"

namespace framework {

void ResourcesModule::LoadAsset(std::string name, LoadAssetCompleteHandler onLoaded) {
    tasks.Run(&ResourcesModule::Load, this, std::move(name), std::move(onLoaded));
}

Task<> ResourcesModule::Load(std::string name, LoadAssetCompleteHandler onLoaded) {
    const BundlePtr bundle = co_await AssetBundleManager::Instance().Load(name);
    if (bundle) loaded[ToLower(name)] = bundle;
    ResourcesInfo missing(name);
    onLoaded(bundle ? *bundle : missing);
}

void ResourcesModule::LoadScene(std::string_view path, Delegate<void(bool)> onLoaded, bool isAdditive) {
    Scenes::Load(std::string(FilePathHelper::GetFileName(path)), std::move(onLoaded), isAdditive);
}

void ResourcesModule::UnloadUnusedBundle(std::string_view name) {
    if (!loaded.erase(ToLower(name))) CLog::Warning(fmt::format("卸载资源失败，未找到资源：[{}]", name));
}

void ResourcesModule::Shutdown() {
    tasks.Cancel();
    loaded.clear();
    GameFrameModule::Shutdown();
}

}  // namespace framework

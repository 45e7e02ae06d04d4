/*
 * Collects resources under lowercase names, loads each in its own task and counts the finished
 * ones.
 */
#include "common/spare/res_loader_group.h"

#include "engine/core/strings.h"
#include "framework/log/c_log.h"
#include "framework/resources/asset_bundle_manager.h"

namespace common {

void ResLoaderGroup::Add(std::string_view name) {
    // The empty entry is made at once, so resources.size() includes pending loads and a repeated
    // name starts nothing.
    if (const auto [added, isNew] = resources.try_emplace(ToLower(name)); isNew)
        tasks.Run(&ResLoaderGroup::Load, this, added->first);
}

Task<> ResLoaderGroup::Load(std::string name) {
    const BundlePtr resource = co_await AssetBundleManager::Instance().Load(name);
    resources[name] = resource;
    // Failed loads count too, or the waiting would never end.
    ++done;
    onCompleteProgress(float(done) / float(resources.size()));
}

Task<> ResLoaderGroup::SetUpWaitComplete() {
    // The Ref becomes null when the group is destroyed.
    co_await Until([group = Ref(this)] { return !group || group->done == group->resources.size(); });
}

ResourcesInfo* ResLoaderGroup::GetResourcesInfo(std::string_view name) const {
    const auto found = resources.find(ToLower(name));
    if (found != resources.end() && found->second) return found->second.get();
    CLog::Error(fmt::format("assetName not Exist:{}", name));
    return nullptr;
}

}  // namespace common

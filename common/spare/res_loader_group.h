#pragma once
#include "common/common.h"
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "framework/resources/resources_info.h"

#include <map>
#include <string>
#include <string_view>

namespace common {

/// Loads several resources that are all needed together. They stay loaded as long as the group exists.
///
///     ResLoaderGroup closet;
///     for (const std::string& part : parts) closet.Add(part);
///     co_await closet.SetUpWaitComplete();
///     closet.GetResourcesInfo("Prefabs/Door.prefab")->Instantiate(&room);
class ResLoaderGroup : public Tracked {
public:
    /// Starts to load a resource, unless it was already added. Letter case doesn't matter.
    void Add(std::string_view name);
    /// Waits until each resource was loaded or couldn't be found, or until the group is destroyed.
    Task<> SetUpWaitComplete();
    /// Returns nullptr and logs an error if the resource isn't loaded.
    ResourcesInfo* GetResourcesInfo(std::string_view name) const;

    /// Called after each resource, with the finished fraction from 0 to 1.
    Delegate<void(float)> onCompleteProgress;

private:
    Task<> Load(std::string name);

    std::map<std::string, BundlePtr> resources;  ///< by name in lowercase
    size_t done = 0;
    TaskScope tasks;
};

}  // namespace common

#pragma once
#include "common/common.h"
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "framework/resources/resources_info.h"

#include <map>
#include <string>
#include <string_view>

namespace common {

/// Loads several things at once for somebody who needs all of them. They stay loaded as long as it lives.
///
///     ResLoaderGroup closet;
///     for (const std::string& part : parts) closet.Add(part);
///     co_await closet.SetUpWaitComplete();
///     closet.GetResourcesInfo("Prefabs/Door.prefab")->Instantiate(&room);
class ResLoaderGroup : public Tracked {
public:
    /// Once for each name, whatever its letter case.
    void Add(std::string_view name);
    /// Until each of them has come, or was asked for in vain, or the group is gone.
    Task<> SetUpWaitComplete();
    /// None, with a line, for what isn't there.
    ResourcesInfo* GetResourcesInfo(std::string_view name) const;

    /// After each of them: the share that is done, up to 1.
    Delegate<void(float)> onCompleteProgress;

private:
    Task<> Load(std::string name);

    std::map<std::string, BundlePtr> resources;  ///< by name in small letters
    size_t done = 0;
    TaskScope tasks;
};

}  // namespace common

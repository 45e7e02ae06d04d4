#pragma once
#include "engine/core/ref.h"
#include "framework/framework.h"

#include <optional>
#include <string>
#include <string_view>

namespace framework {

/// A loaded bundle: what every load by name hands to its callback.
class ResourcesInfo : public Tracked {
public:
    explicit ResourcesInfo(std::string bundleName) : bundleName(std::move(bundleName)) {}
    const std::string bundleName;

    /// None when the bundle has no text of that name.
    virtual std::optional<std::string> LoadText(std::string_view name) const { return std::nullopt; }
};

}  // namespace framework

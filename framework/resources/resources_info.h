#pragma once
#include "engine/render/material.h"
#include "engine/render/sprite.h"
#include "engine/scene/object.h"
#include "framework/framework.h"

#include <memory>
#include <optional>
#include <string>
#include <string_view>

namespace framework {

/// A loaded piece of content. If loading has failed, its kind is Missing and its functions return nothing.
class ResourcesInfo : public Tracked {
public:
    enum class Kind { Missing, Template, Picture, Atlas, Material, Texts };

    explicit ResourcesInfo(std::string bundleName) : bundleName(std::move(bundleName)) {}
    const std::string bundleName;

    Kind kind = Kind::Missing;
    std::string content;  ///< its name in the packed content, which may differ from bundleName
    MaterialPtr material;

    bool IsLoaded() const { return kind != Kind::Missing; }
    /// Creates a copy of the template. Returns nullptr if this isn't a template.
    Object* Instantiate(Object* parent = nullptr, bool active = true) const;
    /// Returns the image, or the named image of an atlas. Returns nullptr if there is none.
    SpritePtr LoadSprite(std::string_view name = {}) const;
    /// Returns the image, or the named image of an atlas, as a texture of its own, which can be repeated. Returns
    /// nullptr if there is none.
    TexturePtr LoadTexture(std::string_view name = {}) const;
    /// Returns the text, or the named one of several texts. Returns nullopt if there is none.
    virtual std::optional<std::string> LoadText(std::string_view name = {}) const;

private:
    friend class AssetBundleManager;
    SpritePtr sprite;  ///< keeps the picture loaded
};

/// Keeps content loaded. It is unloaded some time after its last BundlePtr is gone.
using BundlePtr = std::shared_ptr<ResourcesInfo>;

}  // namespace framework

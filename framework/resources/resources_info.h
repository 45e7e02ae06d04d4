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

/// A loaded piece of the content. What was asked for in vain is nothing of all this, and answers accordingly.
class ResourcesInfo : public Tracked {
public:
    enum class Kind { Missing, Template, Picture, Atlas, Material, Texts };

    explicit ResourcesInfo(std::string bundleName) : bundleName(std::move(bundleName)) {}
    const std::string bundleName;

    Kind kind = Kind::Missing;
    std::string content;  ///< its name in the content
    MaterialPtr material;

    bool IsLoaded() const { return kind != Kind::Missing; }
    /// A new copy of the template; none when it is no template.
    Object* Instantiate(Object* parent = nullptr, bool active = true) const;
    /// The picture, or that picture of the atlas.
    SpritePtr LoadSprite(std::string_view name = {}) const;
    /// The picture, or that picture of the atlas, as a texture of its own, which may repeat.
    TexturePtr LoadTexture(std::string_view name = {}) const;
    /// The text, or that text of several; none when there is no such text.
    virtual std::optional<std::string> LoadText(std::string_view name = {}) const;

private:
    friend class AssetBundleManager;
    SpritePtr sprite;  ///< keeps the picture loaded
};

/// Holds what was loaded. Some time after the last one is gone it is forgotten.
using BundlePtr = std::shared_ptr<ResourcesInfo>;

}  // namespace framework

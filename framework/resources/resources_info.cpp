/*
 * Takes usable things out of loaded content according to its kind: objects from templates, sprites
 * and textures from pictures and atlases, strings from texts. A request that doesn't fit the kind
 * gives an empty result instead of an error.
 */
#include "framework/resources/resources_info.h"

#include "engine/content/content.h"
#include "engine/scene/template.h"
#include "framework/settings/app_setting.h"

namespace framework {

Object* ResourcesInfo::Instantiate(Object* parent, bool active) const {
    return kind == Kind::Template ? &Template::Get(content).Instantiate(parent, active) : nullptr;
}

SpritePtr ResourcesInfo::LoadSprite(std::string_view name) const {
    // Outside an atlas the name is ignored, and the result is null unless a sprite was stored
    // here.
    if (kind != Kind::Atlas) return sprite;
    const std::string picture = fmt::format("{}/{}", content, name);
    return Content::Instance().Has(picture) ? Content::Instance().GetSprite(picture) : nullptr;
}

TexturePtr ResourcesInfo::LoadTexture(std::string_view name) const {
    if (kind == Kind::Atlas) {
        const std::string picture = fmt::format("{}/{}", content, name);
        return Content::Instance().Has(picture) ? Content::Instance().GetTexture(picture) : nullptr;
    }
    return kind == Kind::Picture ? Content::Instance().GetTexture(content) : nullptr;
}

std::optional<std::string> ResourcesInfo::LoadText(std::string_view name) const {
    if (kind != Kind::Texts) return std::nullopt;
    if (name.empty()) return Content::Instance().Read(content);
    // A game may have a table of its own under a name that others use too.
    const std::string own = fmt::format("{}/{}/{}", content, AppSetting::Instance().MineGameName, name);
    // With the content "Tables", the game "Taxi" and the name "Shop", "Tables/Taxi/Shop" is tried
    // before the shared "Tables/Shop".
    if (auto text = Content::Instance().Read(own)) return text;
    return Content::Instance().Read(fmt::format("{}/{}", content, name));
}

}  // namespace framework

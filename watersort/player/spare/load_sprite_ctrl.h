#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "framework/resources/resources_info.h"
#include "watersort/watersort.h"

#include <map>
#include <set>
#include <string>

namespace watersort {

/// Loads images and materials by path, and caches them. If one is cached, the callback is called immediately. If it
/// can't be loaded, the callback is not called, and the next request tries again.
class LoadSpriteCtrl : public SingleClass<LoadSpriteCtrl> {
public:
    using SpriteHandler = Delegate<void(SpritePtr)>;
    using TextureHandler = Delegate<void(TexturePtr)>;
    using MaterialHandler = Delegate<void(MaterialPtr)>;

    void SetSprite(const std::string& path, SpriteHandler callBack = {});
    void SetTexture(const std::string& path, TextureHandler callBack = {});
    void SetMaterial(const std::string& path, MaterialHandler callBack = {});

    /// Adds a material that a screen will need. Adding it again has no effect.
    void AddPreLoadQueue(std::string material) { preloadQueue.insert(std::move(material)); }
    /// Loads the materials added with AddPreLoadQueue(). `onProgress` gets the number of those that are done, and their
    /// total. Missing materials count as well, so that they don't block `onComplete`.
    void StartPreLoad(Delegate<void()> onComplete, Delegate<void(int, int)> onProgress = {});

private:
    void OnPreloadItem();

    std::map<std::string, SpritePtr> sprites;
    std::map<std::string, TexturePtr> textures;
    std::map<std::string, MaterialPtr> materials;
    std::set<std::string> preloadQueue;
    int preloadDone = 0;
    Delegate<void()> onPreloadComplete;
    Delegate<void(int, int)> onPreloadProgress;
};

}  // namespace watersort

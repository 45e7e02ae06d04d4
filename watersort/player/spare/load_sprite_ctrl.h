#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "framework/resources/resources_info.h"
#include "watersort/watersort.h"

#include <map>
#include <set>
#include <string>

namespace watersort {

/// Loose pictures and materials by name. Each is loaded once and kept: a second request is answered within the call.
/// What can't be loaded is not answered, and asked for again the next time.
class LoadSpriteCtrl : public SingleClass<LoadSpriteCtrl> {
public:
    using SpriteHandler = Delegate<void(SpritePtr)>;
    using TextureHandler = Delegate<void(TexturePtr)>;
    using MaterialHandler = Delegate<void(MaterialPtr)>;

    void SetSprite(const std::string& path, SpriteHandler callBack = {});
    void SetTexture(const std::string& path, TextureHandler callBack = {});
    void SetMaterial(const std::string& path, MaterialHandler callBack = {});

    /// Materials that a screen will need; one that is named twice counts once.
    void AddPreLoadQueue(std::string material) { preloadQueue.insert(std::move(material)); }
    /// Loads them all and tells how many of how many are done. Those that are missing count as well, so that nobody
    /// waits for ever.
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

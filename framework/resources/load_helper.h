#pragma once
#include "engine/core/task.h"
#include "engine/sound/sound_clip.h"
#include "framework/resources/resources_module.h"

#include <string>

namespace framework {

/// Knows in which folder what kind of thing lies. For those who can wait; what can't be loaded is none.
///
///     const Ref<Object> taxi = co_await LoadHelper::LoadModelPrefab("Taxi");
class LoadHelper {
public:
    /// New inactive copies of templates.
    static Task<Ref<Object>> LoadPrefab(std::string name);
    static Task<Ref<Object>> LoadModelPrefab(std::string name);
    /// A picture that stands alone, to be shown or to be laid on a surface.
    static Task<SpritePtr> LoadSprite(std::string name) { return LoadSpriteForAll("Textures/" + name + ".png"); }
    static Task<TexturePtr> LoadTexture(std::string name);
    static Task<TexturePtr> LoadTexture2DForAtlas(std::string atlas, std::string name);
    /// From any folder, by the whole path with its ending.
    static Task<SpritePtr> LoadSpriteForAll(std::string path);
    static Task<SoundClipPtr> LoadSound(std::string path);
};

/// The same with a call back, for what stays loaded. The names of textures have their ending.
class ResLoadHelper {
public:
    using Handler = ResourcesModule::LoadAssetCompleteHandler;

    static void LoadAsset(std::string name, Handler onLoaded);
    static void LoadAssetNow(std::string name, Handler onLoaded);
    static void LoadPrefab(const std::string& name, Handler onLoaded) {
        LoadAsset("Prefabs/" + name + ".prefab", std::move(onLoaded));
    }
    static void LoadModelPrefab(const std::string& name, Handler onLoaded) {
        LoadAsset("Model/" + name + ".prefab", std::move(onLoaded));
    }
    static void LoadTexture(const std::string& name, Handler onLoaded) {
        LoadAsset("Textures/" + name, std::move(onLoaded));
    }
    static void LoadMaterial(const std::string& name, Handler onLoaded) {
        LoadAsset("Materials/" + name + ".mat", std::move(onLoaded));
    }
    static void LoadScene(std::string_view path, Delegate<void(bool)> onLoaded = {}, bool isAdditive = false);
};

}  // namespace framework

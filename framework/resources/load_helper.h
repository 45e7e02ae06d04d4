#pragma once
#include "engine/core/task.h"
#include "engine/sound/sound_clip.h"
#include "framework/resources/resources_module.h"

#include <string>

namespace framework {

/// Loads content of each type from its usual folder, for tasks. Returns nullptr if it can't be loaded.
///
///     const Ref<Object> taxi = co_await LoadHelper::LoadModelPrefab("Taxi");
class LoadHelper {
public:
    /// Creates an inactive copy of a template in "Prefabs/".
    static Task<Ref<Object>> LoadPrefab(std::string name);
    /// Creates an inactive copy of a template in "Model/".
    static Task<Ref<Object>> LoadModelPrefab(std::string name);
    /// Loads an image that isn't part of an atlas, by its name in "Textures/" without the extension.
    static Task<SpritePtr> LoadSprite(std::string name) { return LoadSpriteForAll("Textures/" + name + ".png"); }
    /// Loads an image as a texture, by its name in "Textures/" without the extension.
    static Task<TexturePtr> LoadTexture(std::string name);
    static Task<TexturePtr> LoadTexture2DForAtlas(std::string atlas, std::string name);
    /// Loads an image from any folder, by its full path with the extension.
    static Task<SpritePtr> LoadSpriteForAll(std::string path);
    static Task<SoundClipPtr> LoadSound(std::string path);
};

/// Loads content of each type from its usual folder and calls back. The content stays loaded until ResourcesModule
/// unloads it. The names of textures include the extension.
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

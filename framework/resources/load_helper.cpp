/*
 * Turns short names into content paths and passes each request on in one of two ways. LoadHelper's
 * tasks go to AssetbundleModule and take a sprite, sound or texture out of the bundle they await.
 * ResLoadHelper's functions hand name and callback to ResourcesModule, which keeps what it loads.
 */
#include "framework/resources/load_helper.h"

#include "engine/sound/mixer.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/resources/asset_bundle_module.h"

namespace framework {

Task<Ref<Object>> LoadHelper::LoadPrefab(std::string name) { return AssetbundleModule::LoadPrefab("Prefabs/" + name); }

Task<Ref<Object>> LoadHelper::LoadModelPrefab(std::string name) {
    return AssetbundleModule::LoadPrefab("Model/" + name);
}

Task<SpritePtr> LoadHelper::LoadSpriteForAll(std::string path) {
    // The bundle is held only until this task returns, so the caller gets the sprite alone.
    const BundlePtr bundle = co_await AssetbundleModule::LoadAsset(std::move(path));
    co_return bundle ? bundle->LoadSprite() : nullptr;
}

Task<SoundClipPtr> LoadHelper::LoadSound(std::string path) {
    const BundlePtr bundle = co_await AssetbundleModule::LoadAsset(std::move(path));
    co_return bundle ? Mixer::Instance().Load(bundle->content) : nullptr;
}

Task<TexturePtr> LoadHelper::LoadTexture(std::string name) {
    // The name "Road" becomes "Textures/Road.png"; a name that already has its extension would get
    // a second one.
    const BundlePtr bundle = co_await AssetbundleModule::LoadAsset("Textures/" + name + ".png");
    co_return bundle ? bundle->LoadTexture() : nullptr;
}

Task<TexturePtr> LoadHelper::LoadTexture2DForAtlas(std::string atlas, std::string name) {
    const BundlePtr bundle = co_await AssetbundleModule::LoadAsset("UIAtlas/" + atlas + ".spriteatlas");
    // The atlas is loaded as one bundle and `name` then picks a picture in it. A failed load and
    // an unknown picture both give nullptr.
    co_return bundle ? bundle->LoadTexture(name) : nullptr;
}

void ResLoadHelper::LoadAsset(std::string name, Handler onLoaded) {
    GameFrameEntry::GetModule<ResourcesModule>().LoadAsset(std::move(name), std::move(onLoaded));
}

void ResLoadHelper::LoadAssetNow(std::string name, Handler onLoaded) {
    GameFrameEntry::GetModule<ResourcesModule>().LoadAssetNow(std::move(name), std::move(onLoaded));
}

void ResLoadHelper::LoadScene(std::string_view path, Delegate<void(bool)> onLoaded, bool isAdditive) {
    GameFrameEntry::GetModule<ResourcesModule>().LoadScene(path, std::move(onLoaded), isAdditive);
}

}  // namespace framework

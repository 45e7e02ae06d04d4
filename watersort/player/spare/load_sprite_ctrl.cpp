/*
 * Loads sprites, textures and materials by path and keeps what arrived in one map per type. Each
 * setter first lets Answer look into its map; if the path is unknown, it starts a load with a
 * handler from Keep, which stores the result and passes it on. StartPreLoad fills the map of
 * materials in advance from preloadQueue and counts the items until all are done.
 */
#include "watersort/player/spare/load_sprite_ctrl.h"

#include "framework/resources/load_helper.h"

namespace watersort {

namespace {
using Loaded = Delegate<void(ResourcesInfo&)>;

/// Returns a handler that caches what was loaded and passes it to the callback.
template <class Piece, class Take>
Loaded Keep(Tracked& owner, std::map<std::string, Piece>& cache, std::string path, Delegate<void(Piece)> callBack,
            Take take) {
    // The load may end after the setter has returned, so path and callback are moved into the
    // handler. The map is held by reference and has to live as long as the handler can run.
    return Loaded(&owner, [&cache, path = std::move(path), callBack = std::move(callBack), take](ResourcesInfo& info) {
        const Piece piece = info.IsLoaded() ? take(info) : nullptr;
        // After a failed load nothing is stored and the callback is not called, so the next
        // request for the path tries again.
        if (!piece) return;
        cache[path] = piece;
        callBack(piece);
    });
}

template <class Piece>
bool Answer(const std::map<std::string, Piece>& cache, const std::string& path, const Delegate<void(Piece)>& callBack) {
    const auto known = cache.find(path);
    if (known == cache.end()) return false;
    // A known piece reaches the callback before the setter returns, so callers must be ready for
    // that.
    callBack(known->second);
    return true;
}
}  // namespace

void LoadSpriteCtrl::SetSprite(const std::string& path, SpriteHandler callBack) {
    if (Answer(sprites, path, callBack)) return;
    ResLoadHelper::LoadTexture(path, Keep(*this, sprites, path, std::move(callBack),
                                          [](const ResourcesInfo& info) { return info.LoadSprite(); }));
}

void LoadSpriteCtrl::SetTexture(const std::string& path, TextureHandler callBack) {
    if (Answer(textures, path, callBack)) return;
    ResLoadHelper::LoadTexture(path, Keep(*this, textures, path, std::move(callBack),
                                          [](const ResourcesInfo& info) { return info.LoadTexture(); }));
}

void LoadSpriteCtrl::SetMaterial(const std::string& path, MaterialHandler callBack) {
    if (Answer(materials, path, callBack)) return;
    ResLoadHelper::LoadMaterial(path, Keep(*this, materials, path, std::move(callBack),
                                           [](const ResourcesInfo& info) { return info.material; }));
}

void LoadSpriteCtrl::StartPreLoad(Delegate<void()> onComplete, Delegate<void(int, int)> onProgress) {
    preloadDone = 0;
    onPreloadComplete = std::move(onComplete);
    onPreloadProgress = std::move(onProgress);
    for (const std::string& path : preloadQueue) {
        if (materials.contains(path)) {
            // Materials that are already there count as done, otherwise the total would never be
            // reached.
            OnPreloadItem();
            continue;
        }
        ResLoadHelper::LoadMaterial(path, Loaded(this, [this, path](ResourcesInfo& info) {
                                        if (info.material) materials[path] = info.material;
                                        // Failed loads are counted too. Of three paths, one may be
                                        // known and one may fail, and the progress still runs
                                        // through 1, 2 and 3 of 3 before the completion is
                                        // reported.
                                        OnPreloadItem();
                                    }));
    }
}

void LoadSpriteCtrl::OnPreloadItem() {
    const int total = int(preloadQueue.size());
    onPreloadProgress(++preloadDone, total);
    if (preloadDone == total) onPreloadComplete();
}

}  // namespace watersort

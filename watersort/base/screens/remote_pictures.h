#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "engine/render/sprite.h"
#include "engine/scene/object.h"
#include "watersort/watersort.h"

#include <functional>
#include <map>
#include <string>
#include <utility>
#include <vector>

namespace watersort {

/// Loads images that operators can add without a new version of the game. They are on the platform's file server, and
/// each is downloaded once.
class RemotePictures : public SingleClass<RemotePictures> {
public:
    using OnLoaded = Delegate<void(const TexturePtr&)>;
    /// Calls `onLoaded` once, as soon as the image is available. Never calls it if the image is missing or invalid, or
    /// if the server has no https. Replaces the previous request of `asker`.
    void Load(const std::string& file, Tracked& asker, std::function<void(const TexturePtr&)> onLoaded);
    /// Cancels the request of an object that no longer needs the image.
    void Forget(const Tracked& asker);

private:
    struct Picture {
        bool isAsked = false;
        TexturePtr texture;
        std::vector<std::pair<const Tracked*, OnLoaded>> waiting;
    };
    void Fetch(const std::string& file);
    void OnFetched(const std::string& file, const std::string& bytes);

    std::map<std::string, Picture> pictures;
};

/// Loads an image with RemotePictures and shows it in the object's Image, scaled to fit into its current size.
void ShowRemotePicture(Object* image, const std::string& file);

}  // namespace watersort

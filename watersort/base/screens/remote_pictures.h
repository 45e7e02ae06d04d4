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

/// Pictures that operators add without a new version of the game. They lie where the platform keeps the game's files;
/// each is fetched once.
class RemotePictures : public SingleClass<RemotePictures> {
public:
    using OnLoaded = Delegate<void(const TexturePtr&)>;
    /// Called once, as soon as it is there. Nothing happens when there is no such picture, or none that can be trusted.
    void Load(const std::string& file, Tracked& asker, std::function<void(const TexturePtr&)> onLoaded);
    /// He shows something else by now.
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

/// In place of what an Image shows, as large as there is room for it.
void ShowRemotePicture(Object* image, const std::string& file);

}  // namespace watersort

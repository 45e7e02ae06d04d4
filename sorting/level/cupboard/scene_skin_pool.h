#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "engine/scene/object.h"
#include "sorting/sorting.h"

#include <map>

namespace sorting {

/// The rooms in which the closet can stand. Each is built once; one is shown at a time.
class SceneSkinPool : public SingleClass<SceneSkinPool> {
public:
    void SetSceneSkin(int id);
    /// Returns the id of the visible room, or 0 before the first one.
    int Shown() const { return curSceneId; }
    Handlers<> onChanged;
    /// Moves the ornaments of the room to the sides and the top of a closet of this size, in world units.
    void SetOrnamentsInfo(float closetWidth, float closetHeight);

private:
    void PlaceOrnaments() const;

    std::map<int, Ref<Object>> rooms;
    int curSceneId = 0;
    float width = 0, height = 0;
};

}  // namespace sorting

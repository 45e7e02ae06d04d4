#pragma once
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <string>

namespace sorting {

enum class SceneSkinType { Closet = 0, Room = 1, Treasure = 2 };

/// A skin for the closet (a dress) or for the room around it.
struct SceneSkinConfig {
    int id = 0;
    std::string ImgPath, AtlasName, ResPath;
    int type = 0;
    std::string Color;  ///< outline of the level's name in front of this room
    int price = 0;

    int UniqueID() const { return id; }
    bool Is(SceneSkinType other) const { return type == int(other); }
};
DESCRIBE(SceneSkinConfig, id, ImgPath, AtlasName, ResPath, type, Color, price)

}  // namespace sorting

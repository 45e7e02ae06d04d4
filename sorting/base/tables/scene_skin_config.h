#pragma once
#include "engine/core/describe.h"
#include "sorting/sorting.h"

#include <string>

namespace sorting {

enum class SceneSkinType { Closet = 0, Room = 1, Treasure = 2 };

/// Table row for a skin of the closet (called a dress in the code) or of the room around it.
struct SceneSkinConfig {
    int id = 0;
    std::string ImgPath, AtlasName, ResPath;
    int type = 0;
    std::string Color;  ///< outline colour of the level's name in front of this room, as "#2E6664"
    int price = 0;

    int UniqueID() const { return id; }
    bool Is(SceneSkinType other) const { return type == int(other); }
};
DESCRIBE(SceneSkinConfig, id, ImgPath, AtlasName, ResPath, type, Color, price)

}  // namespace sorting

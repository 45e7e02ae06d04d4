#pragma once
#include "engine/core/math.h"
#include "watersort/player/skins/cup_size_config.h"

#include <vector>

namespace watersort {

/// How the tubes of a level stand in their room.
struct CupLayout {
    struct Place {
        Vec2 middle{0};  ///< seen from the middle of the room
        int line = 0;
        int inLine = 0;
    };
    float scale = 1;  ///< of a tube as it is drawn
    std::vector<Place> places;
    std::vector<int> lines;  ///< tubes in each
};

/// The size of a tube as it is drawn, and what stands out above it when it has its cork.
constexpr Vec2 cupSize{168, 640};
constexpr float corkHeight = 104;

/// Few tubes leave room for more, but on the screen none is larger than it is drawn: the board stands there at .875.
constexpr float largestScale = 1 / .875f;

/// Between two in a line, in parts of one of them, by a list with a base and a gap for 2, 3, 4... in a line.
float GapInLine(const std::vector<ListArrayInt>& gaps, int inLine);

/// As large as the longest line and the height allow.
CupLayout LayOutCups(Vec2 room, const std::vector<int>& lines, const CupSizeVConfig& skin);

}  // namespace watersort

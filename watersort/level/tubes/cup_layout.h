#pragma once
#include "engine/core/math.h"
#include "watersort/player/skins/cup_size_config.h"

#include <vector>

namespace watersort {

/// The arrangement of a level's tubes on the board.
struct CupLayout {
    struct Place {
        Vec2 middle{0};  ///< relative to the middle of the board's area
        int line = 0;
        int inLine = 0;
    };
    float scale = 1;  ///< of the tubes, relative to cupSize
    std::vector<Place> places;
    std::vector<int> lines;  ///< number of tubes in each line
};

/// The size of a tube's image, and how far the cork stands out above it.
constexpr Vec2 cupSize{168, 640};
constexpr float corkHeight = 104;

/// The largest scale of a tube. Since the board has a scale of .875, the tube then appears in the size of its image.
constexpr float largestScale = 1 / .875f;

/// Returns the gap between tubes in a line, as a fraction of their width. `gaps` contains pairs of a base and a gap,
/// for 2, 3, 4... tubes in a line.
float GapInLine(const std::vector<ListArrayInt>& gaps, int inLine);

/// Makes the tubes as large as the longest line and the height allow.
CupLayout LayOutCups(Vec2 room, const std::vector<int>& lines, const CupSizeVConfig& skin);

}  // namespace watersort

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
    float scale = 1;  ///< scale of the tubes; at 1 they have the size cupSize
    std::vector<Place> places;
    std::vector<int> lines;  ///< number of tubes in each line
};

/// Size of a tube's image.
constexpr Vec2 cupSize{168, 640};
/// How far the cork stands out above the tube's image.
constexpr float corkHeight = 104;

/// The largest scale of a tube. Since the board has a scale of .875, the tube then appears in the size of its image.
constexpr float largestScale = 1 / .875f;

/// Returns the gap between two tubes in a line of `inLine` tubes, as a fraction of their width. `gaps` contains a pair
/// of width and gap for lines of 2, 3, 4... tubes.
float GapInLine(const std::vector<ListArrayInt>& gaps, int inLine);

/// Arranges the tubes in an area of the size `room`, as large as possible. `lines` contains the number of tubes in each
/// line.
CupLayout LayOutCups(Vec2 room, const std::vector<int>& lines, const CupSizeVConfig& skin);

}  // namespace watersort

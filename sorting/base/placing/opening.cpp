/*
 * Gives the fixed opening movement and camera position for each type of compartment, from values
 * made once, so the returned reference stays valid for callers to keep.
 */
#include "sorting/base/placing/opening.h"

namespace sorting {

const Opening& OpeningOf(GridType type) {
    static const Opening drawer{{0, 0, -8}, -60, {0, 20, -58}, 0, 20};
    static const Opening rail{{0, 0, 0}, 0, {0, 6, -80}, .4f, 5};
    static const Opening rack{{0, 0, -6}, 0, {0, 35, -23}, .5f, 62};
    static const Opening shelf{{0, 0, 0}, 0, {0, 35, -20}, .5f, 62};
    switch (type) {
        case GridType::Tops: return rail;
        case GridType::Bottoms: return rack;
        case GridType::Open: return shelf;
        // Serves both Drawer and None.
        default: return drawer;
    }
}

}  // namespace sorting

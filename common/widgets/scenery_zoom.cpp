/*
 * Scales the object to the larger of the height and width ratios, but at least 1: a height of 3000
 * over 2400 gives 1.25.
 */
#include "common/widgets/scenery_zoom.h"

#include "engine/ui/canvas.h"

#include <algorithm>

namespace common {

void SceneryZoom::LateStep(float) {
    const Canvas* root = Canvas::RootOf(object);
    if (!root) return;
    const Vec2 size = root->transform.Size();
    const float zoom = std::max({size.y / drawnHeight, drawnWidth > 0 ? size.x / drawnWidth : 0, 1.f});
    if (zoom != transform.Scale().x) transform.SetScale(zoom);
}

}  // namespace common

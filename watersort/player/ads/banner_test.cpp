/*
 * Gives its object the height of the banner and the width of its parent, or its own width if it
 * has no parent.
 */
#include "watersort/player/ads/banner_test.h"

#include "engine/scene/object.h"
#include "watersort/player/levels/level_control.h"

namespace watersort {

void BannerTest::Started() {
    const float width = object.Parent() ? object.Parent()->transform.Width() : transform.Width();
    transform.SetSize({width, LevelControl::Instance().bannerH});
    transform.SetAnchoredPosition(Vec2(0));
}

}  // namespace watersort
